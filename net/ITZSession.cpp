/*
 * Carries one connection from connecting to closing, then makes the object ready for the next.
 * SetAddress and TryConnect lead to Attach, which empties the buffers, and Activate, which puts
 * the socket in the poller; from then on Serve moves bytes between socket and rings while the main
 * thread sends. Failures in Receive and Flush only set ended, and the owner closes the session
 * later. After Close an attached session stays Closing until Release.
 */
#include "net/ITZSession.h"

#include "core/Log.h"
#include "net/ITZPerson.h"
#include "platform/Clock.h"

#include <cstdlib>

static constexpr uint32_t kConnectLimit = 7000; // milliseconds
static constexpr uint32_t kPauseAfterClose = 600;
static constexpr size_t kMaxWaiting = 4'000'000; // bytes

ITZSession::ITZSession(platform::SocketPoller& poller, uint32_t index) : poller(poller), index(index) {}

ITZSession::~ITZSession() { Close(); }

void ITZSession::CreateBuffers(size_t receiveSize, size_t sendSize, FrameMode mode)
{
    const std::lock_guard lock(mutex);
    recvBuffer = std::make_unique<ITZRecvBuffer>(receiveSize, mode);
    sendBuffer = std::make_unique<ITZSendBuffer>(sendSize, mode);
}

bool ITZSession::SetAddress(std::string_view dottedHost, uint16_t port)
{
    // An attempt under way keeps its address; another one passed now is ignored.
    if (connecting)
        return true;
    if (state != SessionState::Idle)
    {
        Close();
        return false;
    }
    const auto parsed = platform::ParseHost(dottedHost);
    if (!parsed)
        return false;
    address = { *parsed, port };
    host = dottedHost;
    return true;
}

bool ITZSession::TryConnect()
{
    const uint32_t now = platform::Clock::Milliseconds();
    if (!connecting)
    {
        connecting = true;
        connectStart = now;
    }
    // The pause counts towards the 7,000 ms, since connectStart is already set. After a close at
    // 10,000 no attempt is made before 10,600; the signed difference also bears a wrap of the
    // clock.
    if (std::abs(int32_t(now - closeTime)) < int32_t(kPauseAfterClose))
        return false;
    if (!socket.IsOpen())
        socket = platform::Socket::Open();
    if (now - connectStart > kConnectLimit)
        return StopConnecting();
    switch (socket.Connect(address))
    {
        case platform::ConnectResult::Pending: return false;
        case platform::ConnectResult::Failed: return StopConnecting();
        case platform::ConnectResult::Connected: break;
    }
    connecting = false;
    return true;
}

bool ITZSession::StopConnecting()
{
    Close();
    return false;
}

bool ITZSession::Attach(platform::Socket connected)
{
    const std::lock_guard lock(mutex);
    if (state != SessionState::Idle)
        return false;
    if (connected.IsOpen())
        socket = std::move(connected);
    host = platform::FormatHost(socket.LocalAddress().host);
    recvBuffer->Reset();
    sendBuffer->Reset();
    ended = stalled = false;
    // Events still queued for the previous connection carry the old number, and Serve drops them.
    ++generation;
    state = SessionState::Attached;
    return true;
}

void ITZSession::Activate()
{
    {
        const std::lock_guard lock(mutex);
        if (state != SessionState::Attached)
            return;
        state = SessionState::Active;
        // A failed Add counts as an ended connection, so the pool releases it through HasEnded.
        if (!poller.Add(socket, Tag()))
            ended = true;
    }
    // The lock is gone by now: the mutex is not recursive, and a Reset that closed the session
    // would lock it a second time.
    if (person)
        person->Reset();
}

bool ITZSession::Close()
{
    const std::lock_guard lock(mutex);
    connecting = false;
    if (!socket.IsOpen())
        return false;
    poller.Remove(socket);
    socket.Close();
    LogLine(LogLevel::Debug, "close socket");
    if (recvBuffer)
        recvBuffer->Reset();
    if (sendBuffer)
        sendBuffer->Reset();
    waiting.clear();
    waitingBytes = 0;
    closeTime = platform::Clock::Milliseconds();
    // A socket that was only connecting leaves the state Idle, so a new attempt needs no Release.
    if (state != SessionState::Idle)
        state = SessionState::Closing;
    return true;
}

void ITZSession::Release() { state = SessionState::Idle; }

bool ITZSession::Send(std::span<const std::byte> message)
{
    if (!socket.IsOpen() || ended)
        return false;
    // Once one message waits, later ones queue behind it even if they would fit, or they would
    // overtake it.
    if (!waiting.empty() || !sendBuffer->HasRoom(message.size()))
    {
        waitingBytes += message.size();
        if (waitingBytes > kMaxWaiting)
        {
            LogWarning("The server takes no messages: the connection is given up");
            Close();
            return false;
        }
        waiting.emplace_back(message.begin(), message.end());
        return true;
    }
    scratch.resize(message.size());
    // Room was checked first: a Write refused after this step would lose the message though the
    // keys had moved on. The network thread can only make more room in between.
    scrambler.Scramble(message.data(), scratch.data());
    sendBuffer->Write(scratch.data());
    Flush();
    return true;
}

void ITZSession::SendWaiting()
{
    while (!waiting.empty() && sendBuffer->HasRoom(waiting.front().size()))
    {
        const std::vector<std::byte> message = std::move(waiting.front());
        waiting.pop_front();
        waitingBytes -= message.size();
        scratch.resize(message.size());
        scrambler.Scramble(message.data(), scratch.data());
        sendBuffer->Write(scratch.data());
    }
    Flush();
}

// Whoever wrote last and the network thread may meet here: the buffer gives its chunk to one of them, and that one goes
// on until nothing is left.
void ITZSession::Flush()
{
    for (auto chunk = sendBuffer->GetChunk(); !chunk.empty(); chunk = sendBuffer->GetChunk())
    {
        const ptrdiff_t sent = socket.Send(chunk.data(), chunk.size());
        // Consume is called even when nothing went, as otherwise no further chunk would be lent.
        sendBuffer->Consume(sent > 0 ? size_t(sent) : 0);
        if (sent < 0)
            ended = true;
        if (sent <= 0)
            return; // the poller tells when there is room again
    }
}

void ITZSession::Serve(uint32_t eventGeneration, bool readable, bool writable)
{
    const std::lock_guard lock(mutex);
    if (eventGeneration != generation || !socket.IsOpen())
        return;
    if (readable)
        Receive();
    if (writable)
        Flush();
}

void ITZSession::Receive()
{
    while (!ended)
    {
        auto space = recvBuffer->GetWriteSpace();
        if (space.empty())
        {
            stalled = true;
            space = recvBuffer->GetWriteSpace(); // room may have been made just before the mark was set
            if (space.empty())
                return;
            stalled = false;
        }
        const ptrdiff_t received = socket.Receive(space.data(), space.size());
        if (received == 0)
            return;
        // Serve holds the mutex here, so calling Close would lock it twice; ended leaves that to
        // the main thread.
        if (received < 0)
            ended = true;
        else if (!recvBuffer->Append(size_t(received)))
        {
            LogWarning("The server sent a message of an impossible length: the connection is given up");
            ended = true;
        }
    }
}

void ITZSession::ResumeReceiving()
{
    // The exchange clears the mark, so one stall rearms the poller once; if the ring is still
    // full, Receive sets it anew.
    if (stalled.exchange(false))
        poller.Rearm(socket, Tag());
}

// The order matters: Receive appends before it sets ended, so a count taken afterwards cannot miss
// the frames that came ahead of the mark.
bool ITZSession::HasEnded() const { return ended && recvBuffer->CountFrames() == 0; }
