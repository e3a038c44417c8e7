#include "net/records/GameEntry.h"
#include "net/records/Login.h"
#include "tests/client/OnlineClient.h"

#include <gtest/gtest.h>

TEST(Entry, LeadsFromTheLoginToTheCharacterList)
{
    OnlineClient online;
    ASSERT_TRUE(online.server.IsListening());
    ASSERT_TRUE(online.EnterGame());

    const auto log = online.server.GetLog();
    const auto body = [&]<class T>(uint16_t type, T)
    {
        const auto found = std::ranges::find(log, type, &ReceivedMsg::type);
        return found == log.end() ? std::nullopt : found->Body<T>();
    };
    const auto login = body(kFrontLogin, FrontLoginRequest());
    ASSERT_TRUE(login);
    EXPECT_EQ(FieldText(login->account), u"demo");
    EXPECT_EQ(FieldText(login->password).find(u"secret"), std::u16string_view::npos);

    const auto game = body(kRequestGameLogin, GameLoginRecord());
    ASSERT_TRUE(game);
    EXPECT_EQ(game->loginNumber, 1u);
    EXPECT_EQ(FieldText(game->account), u"demo");
    EXPECT_EQ(FieldText(game->machineDigest).size(), 128u);
    EXPECT_EQ(FieldText(online.client.GetCharList()[0].name), u"Wanderer");
    EXPECT_EQ(online.server.CountFaults(), 0u);
}
