/*
 * Checks what becomes of a password before it is sent, how soon a login may be tried again, and
 * which messages pass on the way to the list of worlds. A client is stepped against a test server
 * that counts what it receives, and the tests that need time to pass advance a clock by hand.
 */
#include "game/login/cltClientLoginMgr.h"

#include "game/LoginRecord.h"
#include "game/login/LoginSecrets.h"
#include "net/FrontMsg.h"
#include "net/records/Login.h"
#include "tests/client/OnlineClient.h"

#include <gtest/gtest.h>

static LoginRecord Typed(std::u16string_view account, std::u16string_view password, uint8_t provider = 0)
{
    LoginRecord typed;
    CopyText(typed.account, std::size(typed.account), account);
    CopyText(typed.password, std::size(typed.password), password);
    typed.provider = provider;
    return typed;
}

TEST(LoginSecrets, FollowTheProvider)
{
    const struct
    {
        uint8_t provider;
        const char16_t* typed;
        std::u16string_view sent;
    } cases[] = {
        { 129, u"secret", u"secret" },
        { 1, u"", u"" },
        { 1, u"secret", u"5eb65d433a752f20d1da4eb86c784c8a" },
    };
    // With provider 129 the password goes as it was typed; with 1 it becomes 32 hex digits, but an
    // empty one stays empty.
    for (const auto& c : cases)
    {
        char16_t sent[129] = {};
        TransformPassword(Typed(u"me", c.typed, c.provider), true, sent);
        EXPECT_EQ(std::u16string_view(sent), c.sent);
    }
}

TEST(cltClientLoginMgr, AsksForPatienceBetweenTwoLogins)
{
    platform::TestClock clock;
    OnlineClient online;
    online.Step();
    EXPECT_TRUE(online.Login().Login(Typed(u"demo", u"x")));
    clock.Advance(4900);
    online.Step();
    // The refused try at 4900 ms does not start the wait anew: 100 ms later, five seconds after
    // the first, the next one is taken.
    EXPECT_FALSE(online.Login().Login(Typed(u"demo", u"x")));
    clock.Advance(100);
    online.Step();
    EXPECT_TRUE(online.Login().Login(Typed(u"demo", u"x")));
}

TEST(cltClientLoginMgr, TakesEachStepOnce)
{
    platform::TestClock clock;
    OnlineClient online;
    ASSERT_TRUE(online.LogIn());
    // Twenty steps more give a message that is sent twice the time to arrive and be counted.
    for (int i = 0; i < 20; ++i)
        online.Step();
    clock.Advance(30'000);
    ASSERT_TRUE(online.Until([&] { return online.server.CountReceived(kFrontKeepAlive1) == 2; }));
    ASSERT_TRUE(online.Until([&] { return online.server.CountReceived(kFrontKeepAlive2) == 3; }));
    EXPECT_EQ(online.server.CountReceived(kFrontLogin), 1u);
    EXPECT_EQ(online.server.CountReceived(kFrontProvider), 1u);
    EXPECT_EQ(online.server.CountReceived(kFrontWorldList), 1u);
}

TEST(cltClientLoginMgr, StaysAtTheLoginWhenRefused)
{
    OnlineClient online(ServerConfig{ .loginResult = -3 });
    ASSERT_TRUE(online.Login().Login(Typed(u"demo", u"wrong")));
    ASSERT_TRUE(online.Until([&] { return online.server.CountReceived(kFrontLogin) == 1; }));
    // The server has the login by now, but its refusal must still reach the client.
    for (int i = 0; i < 50; ++i)
        online.Step();
    EXPECT_EQ(online.Login().GetState(), uint32_t(kLoginConnected));
    EXPECT_EQ(online.server.CountReceived(kFrontWorldList), 0u);
}
