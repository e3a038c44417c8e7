/*
 * Sends numbered messages both ways between an OnlineClient and its loopback server and checks
 * that they arrive whole, in order and once, then gives the client broken, cut or missing streams
 * and checks how the connection ends. A message's body follows from its number alone, so a
 * receiver rebuilds the expected bytes with BodyNumber instead of keeping copies. The tests first
 * bring the client to the login state they need, change the sockets, server or clock next, and
 * then run it with Until or Step until a condition holds.
 */
#include "base/Lzf.h"
#include "net/records/GameEntry.h"
#include "tests/client/OnlineClient.h"

#include <gtest/gtest.h>

static constexpr uint16_t kTestMsg = 4000;
// This bit in a type marks a packed body: 4000 is 0x0FA0, so a packed test message has type
// 0x8FA0, written as 0xA0, 0x8F in the raw cases below.
static constexpr uint16_t kCompressed = 0x8000;

// Message n of a stream: its number, and as many bytes as the number says.
static std::vector<uint8_t> BodyNumber(uint32_t n)
{
    // Bodies have 4 to 64 bytes, but 20,004 at each multiple of 1000: n = 62 gives 4 + 1 bytes, n
    // = 1000 the long one.
    std::vector<uint8_t> body(4 + (n % 1000 ? n % 61 : 20'000), uint8_t(n));
    // Filler and length alone repeat: without the number, messages 1 and 15,617 would be equal.
    std::memcpy(body.data(), &n, 4);
    return body;
}

static bool IsNumber(const cltMsg& msg, uint32_t n)
{
    return std::ranges::equal(msg.Records<uint8_t>(0), BodyNumber(n));
}

static cltMsg TestMsg(uint32_t n)
{
    const auto body = BodyNumber(n);
    return cltMsg(kTestMsg, int32_t(body.size()), body.data());
}

static void Append(std::vector<std::byte>& stream, const cltMsg& msg)
{
    stream.insert(stream.end(), msg.GetBytes().begin(), msg.GetBytes().end());
}

TEST(Traffic, LosesDoublesAndSwapsNothing)
{
    static constexpr uint32_t kCount = 100'000;
    OnlineClient online;
    ASSERT_TRUE(online.EnterGame());
    // Set after the login. A body of 20,004 bytes now needs at least seven pieces, and small
    // messages are cut wherever a piece ends.
    online.sockets.largestPiece = 3000;

    std::vector<std::byte> stream;
    for (uint32_t n = 0; n < kCount; ++n)
    {
        const auto body = BodyNumber(n);
        std::vector<std::byte> packed(body.size());
        // Each third message is tried packed. Size 0 means that it was not tried or did not fit
        // into its own length, and then the plain form is sent, so the stream mixes both.
        const size_t size = n % 3 ? 0 : LzfCompress(std::as_bytes(std::span(body)), packed);
        Append(stream, size ? cltMsg(kTestMsg | kCompressed, int32_t(size), packed.data()) : TestMsg(n));
    }
    online.SendToClient(std::move(stream));

    uint32_t received = 0, sent = 0;
    bool good = true;
    online.client.onMessage = [&](const cltMsg& msg)
    {
        if (msg.GetType() != kTestMsg)
            return true; // the server still had something to tell about the characters
        // Counting on with each message checks the order too: after a lost, doubled or swapped one
        // the number no longer fits the body.
        good &= IsNumber(msg, received++);
        // Answering from within the callback keeps both directions busy at once; the limit holds
        // even if too many messages arrive.
        if (sent < kCount)
            good &= online.client.SendMsg(TestMsg(sent++)) == 1;
        return true;
    };
    EXPECT_TRUE(online.Until([&] { return received == kCount; }, 60'000));
    EXPECT_TRUE(good);
    // The client's last answers may still be under way when it has received everything, so the
    // server is waited for separately.
    EXPECT_TRUE(online.Until([&] { return online.server.CountReceived(kTestMsg) == kCount; }, 60'000));

    uint32_t arrived = 0;
    for (const ReceivedMsg& msg : online.server.GetLog())
    {
        // The log also holds what the client sent to enter the game; only test messages are
        // numbered.
        if (msg.type == kTestMsg)
            good &= IsNumber(cltMsg::Received(msg.frame), arrived++);
    }
    EXPECT_TRUE(good);
    EXPECT_EQ(online.server.CountFaults(), 0u);
}

TEST(Traffic, WaitsWhenTheSendBufferIsFull)
{
    static constexpr uint32_t kCount = 20'000; // 1 MB, four times the buffer
    OnlineClient online;
    ASSERT_TRUE(online.EnterGame());
    online.sockets.blocked = true;
    // Nothing can leave yet, but SendMsg must still accept each message with 1 and keep it until
    // the socket opens.
    for (uint32_t n = 0; n < kCount; ++n)
        ASSERT_EQ(online.client.SendMsg(TestMsg(n)), 1);
    online.sockets.blocked = false;
    EXPECT_TRUE(online.Until([&] { return online.server.CountReceived(kTestMsg) == kCount; }, 30'000));
    EXPECT_EQ(online.server.CountFaults(), 0u) << "out of step";
}

// --- A hostile or broken server --------------------------------------------------------------------------------------

static std::vector<std::byte> Raw(std::initializer_list<int> values)
{
    std::vector<std::byte> bytes;
    for (const int value : values)
        bytes.push_back(std::byte(value));
    return bytes;
}

// A run of one byte, packed to almost nothing: 60,000 bytes from 700.
static std::vector<std::byte> Bomb()
{
    const std::vector<std::byte> zeros(60'000);
    std::vector<std::byte> packed(2000);
    packed.resize(LzfCompress(zeros, packed));
    std::vector<std::byte> stream;
    // The message tells only its packed length, so its growth shows only on unpacking.
    Append(stream, cltMsg(kTestMsg | kCompressed, int32_t(packed.size()), packed.data()));
    return stream;
}

TEST(HostileServer, LosesItsBadMessagesOrTheConnection)
{
    // A raw message starts with its whole length in two bytes, low byte first, and has its type in
    // bytes 3 and 4: { 9, 0, 0, 0x34, 0x12, ... } is nine bytes of type 0x1234.
    const struct
    {
        const char* what;
        std::vector<std::byte> bytes;
        // A bad message with a usable length can be skipped. With a length of 1, less than the
        // length field itself, or 65,535, the next message cannot be found, so the connection has
        // to end.
        bool staysConnected;
    } cases[] = {
        { "shorter than its header", Raw({ 5, 0, 0, 0, 15 }), true },
        { "two bytes", Raw({ 2, 0 }), true },
        { "unknown type", Raw({ 9, 0, 0, 0x34, 0x12, 0, 0, 0, 0 }), true },
        { "type beyond the map", Raw({ 9, 0, 0, 0xFF, 0x7F, 0, 0, 0, 0 }), true },
        { "compressed without a body", Raw({ 9, 0, 0, 0xA0, 0x8F, 0, 0, 0, 0 }), true },
        { "compressed nonsense", Raw({ 12, 0, 0, 0xA0, 0x8F, 0, 0, 0, 0, 0xE0, 0xFF, 0xFF }), true },
        { "grows without end", Bomb(), true },
        { "key message without keys", Raw({ 9, 0, 0, 0xC8, 0x0B, 0, 0, 0, 0 }), true },
        { "impossible length", Raw({ 1, 0 }), false },
        { "impossible length", Raw({ 0xFF, 0xFF }), false },
    };
    for (const auto& c : cases)
    {
        SCOPED_TRACE(c.what);
        OnlineClient online;
        ASSERT_TRUE(online.EnterGame());
        bool last = false;
        // Message 7 follows the bad bytes, so receiving it intact proves that the client found the
        // next message's start.
        online.client.onMessage = [&](const cltMsg& msg)
        { return last |= msg.GetType() == kTestMsg && IsNumber(msg, 7); };
        auto stream = c.bytes;
        Append(stream, TestMsg(7));
        online.SendToClient(stream);
        // Either outcome ends the wait; the two checks after it tell whether it was the right one.
        EXPECT_TRUE(online.Until([&] { return last || online.Login().GetState() == kLoginIdle; }));
        EXPECT_EQ(last, c.staysConnected);
        EXPECT_EQ(online.client.IsGameConnected(), c.staysConnected);
    }
}

TEST(HostileServer, MayVanishAtAnyByte)
{
    std::vector<std::byte> stream;
    Append(stream, cltMsg(3016, ClientCharUnique{ .charUnique = { 1 } }));
    Append(stream, TestMsg(1));
    // From nothing sent to both messages complete, so the end falls inside each header and body
    // and also between the messages.
    for (size_t cut = 0; cut <= stream.size(); ++cut)
    {
        SCOPED_TRACE(cut);
        OnlineClient online;
        ASSERT_TRUE(online.LogIn());
        online.Login().SelectWorldById(kServerId);
        // The welcome must be in place before EnterGameServer, since the server sends it to
        // whoever connects.
        online.server.Do(
            [&stream, cut](LoopbackServer& server)
            {
                server.SetWelcome(
                    [&stream, cut](Peer& peer)
                    {
                        peer.SendBytes(std::span(stream).first(cut));
                        peer.Close();
                    });
            });
        ASSERT_TRUE(online.client.EnterGameServer());
        EXPECT_TRUE(online.Until([&] { return online.Login().GetState() == kLoginIdle; }));
        EXPECT_FALSE(online.client.IsGameConnected());
    }
}

TEST(HostileServer, MaySayNothing)
{
    // Declared before the client, so it is there first and outlives it.
    platform::TestClock clock;
    OnlineClient online(ServerConfig{ .silent = true });
    online.Login().Login({});
    ASSERT_TRUE(online.Until([&] { return online.Login().GetState() == kLoginConnected; }));
    // Moving the clock brings the timeout without a real wait.
    clock.Advance(31'000);
    EXPECT_TRUE(online.Until([&] { return online.Login().GetState() == kLoginIdle; }));
}

TEST(HostileServer, MayBeDown)
{
    platform::TestClock clock;
    OnlineClient online;
    ASSERT_TRUE(online.LogIn());
    online.Login().SelectWorldById(kServerId);
    online.Login().GetChosenWorld().port = 1; // nobody listens there
    ASSERT_TRUE(online.client.EnterGameServer());
    // While the clock stands still, failed attempts alone must not end the login; only the advance
    // below does.
    for (int i = 0; i < 20; ++i)
        online.Step();
    EXPECT_EQ(online.Login().GetState(), uint32_t(kLoginWorldChosen)) << "tries on";
    clock.Advance(31'000);
    EXPECT_TRUE(online.Until([&] { return online.Login().GetState() == kLoginIdle; }));
}
