/*
 * Plays a client against a loopback server from the login through the character list into the
 * world, then through lost connections. The server logs the requests it receives, the client's
 * onMessage hook sees the answers, and Until keeps things going until a condition holds or it
 * gives up. The last test needs no server and hands a login record straight to a PlayedGame.
 */
#include "dialogs/notice/CFNotifyMsgDlg.h"
#include "net/GameMsg.h"
#include "net/records/GameEntry.h"
#include "net/records/HeroPos.h"
#include "net/records/Login.h"
#include "net/records/cltCharLoginInfo.h"
#include "tests/client/OnlineClient.h"
#include "tests/client/WholeGame.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <vector>

TEST(Entry, LeadsFromTheLoginToTheCharacterList)
{
    OnlineClient online;
    ASSERT_TRUE(online.server.IsListening());
    ASSERT_TRUE(online.EnterGame());

    const auto log = online.server.GetLog();
    // Finds the first logged message of a type and reads its body as T. The second argument only
    // tells the compiler what T is; its value is not used. A message that never came gives
    // nullopt, which the ASSERT_TRUE checks below catch before anything is dereferenced.
    const auto body = [&]<class T>(uint16_t type, T)
    {
        const auto found = std::ranges::find(log, type, &ReceivedMsg::type);
        return found == log.end() ? std::nullopt : found->Body<T>();
    };
    const auto login = body(kFrontLogin, FrontLoginRequest());
    ASSERT_TRUE(login);
    EXPECT_EQ(login->account, u"demo");
    // The password must not cross the wire in readable form.
    EXPECT_EQ(std::u16string_view(login->password).find(u"secret"), std::u16string_view::npos);

    const auto game = body(kRequestGameLogin, GameLoginRecord());
    ASSERT_TRUE(game);
    EXPECT_EQ(game->loginNumber, 90'071u);
    EXPECT_EQ(game->account, u"demo");
    EXPECT_EQ(std::u16string_view(game->machineDigest).size(), 128u);
    EXPECT_EQ(online.client.GetCharList()[0].name, u"Wanderer");
    EXPECT_EQ(online.server.CountFaults(), 0u);
}

TEST(Entry, LeadsIntoTheWorld)
{
    OnlineClient online;
    ASSERT_TRUE(online.EnterGame());
    std::vector<uint16_t> types;
    online.client.onMessage = [&](const cltMsg& msg)
    {
        // This answer can arrive at any moment and would upset the exact comparison of sequences
        // below.
        if (msg.GetType() != GAMEMSG_RESPONSE_SERVERRTN) // it may still be on its way
            types.push_back(msg.GetType());
        return true;
    };
    // Sends a request and waits for as many messages as expected, then compares types and order
    // exactly. The list is cleared first, so anything left from an earlier request does not count.
    const auto answers = [&](const cltMsg& request, std::vector<uint16_t> expected)
    {
        types.clear();
        online.client.SendMsg(request);
        online.Until([&] { return types.size() >= expected.size(); });
        return types == expected;
    };
    EXPECT_TRUE(answers(cltMsg(kRequestSelectChar, SelectCharRequest()),
        { GAMEMSG_RESPONSE_SERVERINFO, GAMEMSG_RESPONSE_DATE, GAMEMSG_RESPONSE_LOGIN }));
    // The person in three parts, his gestures before he is there, then the village and all that has been done there.
    constexpr ptrdiff_t questParts = 7; // 652 quests, a hundred in each
    // Here the number of answers is open, so the wait goes by quest parts: 652 quests make six
    // full parts and one of 52, and the seventh ends it.
    types.clear();
    online.client.SendMsg(cltMsg(kRequestAllCharInfo));
    online.Until([&] { return std::ranges::count(types, GAMEMSG_RESPONSE_PERSON_QUEST) >= questParts; });
    // Without four entries the iterator begin() + 4 below would point past the end.
    ASSERT_GT(types.size(), 4u);
    EXPECT_EQ(std::vector<uint16_t>(types.begin(), types.begin() + 4),
        (std::vector<uint16_t>{ GAMEMSG_RESPONSE_ALLCHARINFO_PART1, GAMEMSG_RESPONSE_ALLCHARINFO_PART2,
            GAMEMSG_RESPONSE_EMOINFO, GAMEMSG_RESPONSE_ALLCHARINFO_PART3 }));
    for (const uint16_t type : { GAMEMSG_RESPONSE_VILLAGESTRUCT, GAMEMSG_RESPONSE_BANKACCOUNT })
        EXPECT_EQ(std::ranges::count(types, type), 1);
    EXPECT_EQ(std::ranges::count(types, GAMEMSG_RESPONSE_PERSON_QUEST), questParts);
    online.client.SendMsg(cltMsg(kRequestHeartbeat)); // its answer comes behind what there still is to tell
    EXPECT_TRUE(online.Until([&] { return std::ranges::count(types, GAMEMSG_RESPONSE_HEARTBEAT) == 1; }));

    online.client.SendMsg(cltMsg(kRequestHeroPos, HeroPos{ .x = 33, .y = 32, .map = 1 }));
    ASSERT_TRUE(online.server.WaitFor(kRequestHeroPos));
    // The position is the last thing the client sent, so it is expected at the end of the log.
    EXPECT_EQ(online.server.GetLog().back().Body<HeroPos>()->x, 33);
}

TEST(Entry, GoesOnElsewhereThoughTheServersHangUp)
{
    OnlineClient online;
    cltClientLoginMgr& login = online.Login();
    // Closes all connections from the server's end. Do passes the work to the server instead of
    // touching its peers from the test.
    const auto hangUp = [&]
    { online.server.Do([](LoopbackServer& there) { there.ForEachPeer([](Peer& peer) { peer.Close(); }); }); };
    ASSERT_TRUE(online.EnterGame());
    online.client.SetGameState(kStatePlaying);
    // The pending move must be noted before the connection breaks; it is what makes the client
    // take the loss as a change to the character list and log in again.
    login.SetMovePending(true, cltClientLoginMgr::kToCharacters);
    hangUp();
    EXPECT_TRUE(online.Until([&] { return login.GetReloginKind() == cltClientLoginMgr::kToCharacters; }));

    ASSERT_TRUE(online.Until([&] { return login.GetState() == kLoginListed; })) << "he is logged in by himself";
    // This time no move is pending, so the same loss leads back to the idle login without another
    // attempt.
    hangUp();
    EXPECT_TRUE(online.Until([&] { return login.GetState() == kLoginIdle; }));
    EXPECT_EQ(login.GetReloginKind(), cltClientLoginMgr::kNoRelogin) << "and types again when that fails";
}

TEST(Entry, AsAHeroWhomThisInstallationDoesNotKnowSaysSo)
{
    PlayedGame game;
    cltCharLoginInfo hero;
    hero.charId = { 5 };
    hero.kind = 7000;
    // The client must know this id as its own before the record arrives, so that the answer
    // concerns its own hero.
    game.client->SetClientCharUnique(hero.charId);
    // The message body is the record's plain memory, byte for byte.
    const auto bytes = std::as_bytes(std::span(&hero, 1));
    game.Take(GAMEMSG_RESPONSE_LOGIN, { bytes.begin(), bytes.end() });
    const CDialogInterface* const notice = game.client->GetDUIManager().FindDialog(CFNotifyMsgDlg::kId);
    EXPECT_TRUE(notice && notice->IsVisible()) << "else he would wait for ever";
}
