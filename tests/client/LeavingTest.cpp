// What a hero leaves behind, and what he takes along.
#include "client/Accelerators.h"
#include "dialogs/community/PrivateChatManager.h"
#include "dialogs/menu/CFExitGameModeDlg.h"
#include "game/KeptMsg.h"
#include "game/battle/CMagicMgr.h"
#include "game/community/NFriendList_Client.h"
#include "game/community/NGuildManager_Client.h"
#include "game/community/NGuildUnit.h"
#include "game/community/NationTable.h"
#include "game/dungeon/cltGuildIndunMangerClient.h"
#include "game/dungeon/cltJarManagerClient.h"
#include "game/item/cltPersonRepositoryManager.h"
#include "net/GameMsg.h"
#include "present/ClientNetwork.h"
#include "present/cltItemRequestQueue.h"
#include "tests/dialogs/SmallModel.h"
#include "tests/ui/UiClient.h"

#include <gtest/gtest.h>

namespace
{
    // A client with the managers that hold a hero's traces, made by hand because the tests need
    // them without a whole game around them.
    struct LeavingClient : UiClient
    {
        LeavingClient()
        {
            pclGuildManager = MakeOwned<NGuildManager_Client>();
            pclFriendList = MakeOwned<NFriendList_Client>();
            pclPrivateChats = MakeOwned<PrivateChatManager>();
            pclJar = MakeOwned<cltJarManagerClient>();
            pclNationTable = MakeOwned<NationTable>();
            pclGuildIndunManager = MakeOwned<cltGuildIndunMangerClient>();
        }

        // Everything that another hero must not find.
        int32_t CountTraces()
        {
            // Each summand is 0 or 1, so a second friend of the same hero would not raise the sum.
            // Pop takes the request out of the queue: counting changes what is counted, and a
            // second count without new play would be one lower.
            ItemRequest request;
            return (GetFriendList().GetFriends().size() > 0) + GetPrivateChats().IsRejected(FullPersonId({ 9 })) +
                   (GetJar().GetMode() != cltJarManagerClient::kNoMode) +
                   (FindKeptMsg(GAMEMSG_RESPONSE_DATE) != nullptr) + IsAutoBattle() +
                   (GetClientCharUnique().value != 0) + GetItemRequests().Pop(&request);
        }
    };
}

TEST(Leaving, TheNextHeroFindsNothingOfTheLast)
{
    LeavingClient client;
    const SmallModel model(client);
    // One for each summand in CountTraces; a new trace there needs a line in play and a higher
    // number here.
    constexpr int32_t all = 7;
    const auto play = [&]
    {
        client.GetFriendList().Add({ .key = { 1, { 5 } }, .name{ u"Ada" } });
        client.GetPrivateChats().AddReject({ .personId = { 9 }, .name = u"Bo" });
        client.GetJar().SetMode(cltJarManagerClient::kTactics);
        KeepMsg(cltMsg(GAMEMSG_RESPONSE_DATE, 1));
        client.SetAutoBattle(true);
        client.SetClientCharUnique({ 12 });
        client.GetItemRequests().Push({ .kind = ItemRequest::kMove });
    };
    // Neither of these two is among the traces: the talk ends with the place already, while the
    // selected entry outlasts even the hero.
    client.SetSelectedEntry(3);
    client.SetTalkTarget({ 40 });
    play();
    client.EndOf(LivesFor::Place); // another map
    EXPECT_FALSE(client.GetTalkTarget());
    EXPECT_EQ(client.CountTraces(), all);
    // The count above has emptied the request queue, so everything is put there again before the
    // hero ends. Otherwise the zero below would prove nothing about the queue.
    play();
    client.EndOf(LivesFor::Hero);
    EXPECT_EQ(client.CountTraces(), 0);
    EXPECT_EQ(client.GetSelectedEntry(), 3) << "the list of characters shows whom he played";
}

// Guild and nation end apart, and each takes its own dungeon reservation along. The nation ends
// first, since the guild and its reservation must still be there afterwards to show that they were
// spared.
TEST(Leaving, WhoLeavesHisGuildLeavesItsDungeonAndItsNation)
{
    using Dungeons = cltGuildIndunMangerClient;
    LeavingClient client;
    Dungeons& dungeons = client.GetGuildIndunManager();
    client.GetGuildManager().SetMyGuildInfo(std::make_unique<NGuildUnit>());
    client.GetNationTable().GetOwn().id = { 4 };
    // Setting a key is enough for IsInDungeon to say yes, as the check of the guild's side shows
    // after the nation has ended.
    for (const int32_t side : { Dungeons::OfGuild, Dungeons::OfNation })
        dungeons.GetReservation(side)->key = 3;

    client.EndOf(LivesFor::Nation); // the guild goes on without it
    EXPECT_FALSE(client.GetNationTable().GetOwn().id);
    EXPECT_FALSE(dungeons.GetReservation(Dungeons::OfNation)->IsInDungeon());
    EXPECT_TRUE(dungeons.GetReservation(Dungeons::OfGuild)->IsInDungeon());
    EXPECT_TRUE(client.GetGuildManager().GetMyGuildInfo());
    client.EndOf(LivesFor::Guild);
    EXPECT_FALSE(dungeons.GetReservation(Dungeons::OfGuild)->IsInDungeon());
    EXPECT_FALSE(client.GetGuildManager().GetMyGuildInfo());
}

// The same end of a place has two outcomes. Before the stage info has come, the hero is still on
// his way in and stays in the battle room; once SetStageInfo was called, the next end of a place
// takes him out.
TEST(Leaving, WhoIsCalledOutOfTheJarIsNoLongerInIt)
{
    LeavingClient client;
    cltJarManagerClient& jar = client.GetJar();
    jar.EnterBattleRoom();
    client.EndOf(LivesFor::Place); // the way in may lead over another map
    EXPECT_TRUE(jar.IsInBattleRoom());
    jar.SetStageInfo({});
    client.EndOf(LivesFor::Place);
    EXPECT_FALSE(jar.IsInBattleRoom());
}

TEST(Accelerators, StandForCommands)
{
    using namespace platform;
    // The modifiers decide as much as the key. F10 alone is quick slot 4, with control the game
    // master's window, with shift nothing. With control, F6 gives target mark 5, its distance from
    // F1, but F7 already toggles the names.
    const struct
    {
        WindowMessage pressed;
        int32_t command;
    } cases[] = {
        { { .code = '4', .alt = true }, kToggleInterface },
        { { .code = '4' }, kNoCommand },
        { { .code = VK_F1 + 4 }, kNoCommand },
        { { .code = VK_F1 + 9 }, kQuickSlot + 4 },
        { { .code = VK_F1 + 5, .control = true }, kTargetMark + 5 },
        { { .code = VK_F1 + 6, .control = true }, kToggleNames },
        { { .code = VK_F1 + 9, .control = true }, kGameMasterWindow },
        { { .code = VK_F1 + 9, .shift = true }, kNoCommand },
    };
    for (const auto& c : cases)
        EXPECT_EQ(FindCommand(c.pressed), c.command) << c.pressed.code;
}

TEST(Leaving, TheProgramMayEndWhileTheCameraFollowsAMagic)
{
    TestClient client; // takes the magic along
    CMagicMgr& magics = client.GetMagicManager();
    MagicStartInfo start;
    start.magic = 1;
    // A negative number would mean that no magic was made, and the end of the test would then show
    // nothing.
    const int32_t object = magics.CreateMagic(start, false, false);
    ASSERT_GE(object, 0);
    // There is no check after this: what is tried is the destruction of the client while the magic
    // is still in its manager.
    magics.SetMagicParams(object, { 1 }, { 2 }, 1);
}

TEST(Leaving, IsOfferedAlsoWhereOneWindowHasTheScreen)
{
    UiClient client;
    client.InstallLayout<CFExitGameModeDlg>();
    client.Frame();
    client.ToggleExitDialog();
    // Held until the end of the test, so the window has to show itself against a concealment still
    // in force. The second toggle meets a window that is open but hidden, and must bring it back
    // instead of closing it.
    const Concealment others = client.Dialogs().ConcealAllBut({}, true);
    client.ToggleExitDialog();
    const auto* const window = client.GetDialog<CFExitGameModeDlg>();
    ASSERT_TRUE(window && window->IsVisible());
    // A control's position counts from the corner of its window, so both are added; 2 more lands
    // inside the button and not on its edge.
    const CDUIControl& back = *window->FindControlByName(u"button_menu0");
    client.Click({ window->GetX() + back.GetX() + 2, window->GetY() + back.GetY() + 2 });
    client.Frame();
    // The dialog must be gone from the client, not merely hidden.
    EXPECT_FALSE(client.GetDialog<CFExitGameModeDlg>());
}
