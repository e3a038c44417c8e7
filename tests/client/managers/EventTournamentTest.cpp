// The shoot-out's way from its opening to the pitch, and what a player may not do meanwhile.
#include "dialogs/event/CFEventTournamentTableDlg.h"
#include "game/char/Lookups.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "present/managers/cltEventTournamentManager.h"
#include "tests/dialogs/SmallModel.h"
#include "tests/ui/UiClient.h"
#include "ui/CDUIStatic.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <vector>

namespace
{
    // Keeps what the client sends instead of passing it on, so that tests can count requests by
    // type.
    struct EventClient : UiClient
    {
        EventClient() { pclEventTournaments = MakeOwned<cltEventTournamentManager>(); }
        // Returns 1, which callers take as sent.
        int32_t SendMsg(const cltMsg& msg) override { return sent.push_back(msg), 1; }
        int32_t CountSent(uint16_t type) const { return int32_t(std::ranges::count(sent, type, &cltMsg::GetType)); }
        std::vector<cltMsg> sent;
    };

    struct ShootOut : testing::Test
    {
        static constexpr int32_t kKind = cltEventTournamentManager::kShootOut;

        ShootOut()
        {
            client.InstallLayout<CFEventTournamentTableDlg>();
            client.Frame(); // the clock runs
            client.GetPersonInfoManager().GetPersonInfo(kOwnSlot)->GetSol(0)->SetLife(50);
        }
        cltEventTournamentManager& Events() { return client.GetEventTournaments(); }
        void Open() { client.Receive(GAMEMSG_RESPONSE_EVENTTOURNAMENT_APPLYINFO, EventApplication{ .seconds = 60 }); }
        // Only moves the clock; the manager notices at its next Action or call.
        void Wait(uint32_t milliseconds) { client.SetClock(client.GetClock() + milliseconds); }

        // Must stay before model, which is built with a reference to it.
        EventClient client;
        SmallModel model{ client };
    };
}

TEST_F(ShootOut, OneAppliesOnceASecondWhileItIsOpen)
{
    EXPECT_FALSE(Events().Apply(kKind, true));
    Open();
    // A repeated opening must leave the event running.
    Open();
    ASSERT_TRUE(Events().IsRunning(kKind));
    // The clicks come at 0, 600 and 1200 ms. The second is within a second of the first and sends
    // nothing, the third sends again: two requests. Apply returns true for all three, so true does
    // not mean that a request went out.
    for (int32_t click = 0; click < 3; click++, Wait(600))
        EXPECT_TRUE(Events().Apply(kKind, true));
    EXPECT_EQ(client.CountSent(GAMEMSG_REQUEST_EVENTTOURNAMENT_APPLY), 2);

    // An application without its seconds closes the event again, which is checked after an Action.
    client.Receive(GAMEMSG_RESPONSE_EVENTTOURNAMENT_APPLYINFO, EventApplication());
    Events().Action();
    EXPECT_FALSE(Events().IsRunning(kKind));
}

TEST_F(ShootOut, ForbidsMoreTheNearerTheMatchComes)
{
    using E = cltEventTournamentManager;
    // Collects the flags in a fixed order, so the expected lists below must name them in that
    // order.
    const auto forbidden = [&]
    {
        std::vector<int32_t> bits;
        for (const int32_t bit : { E::kNoHouse, E::kNoWarpOrParty, E::kNoTrade, E::kNoMovement })
            if (Events().AnyEventHasFlag(bit))
                bits.push_back(bit);
        return bits;
    };
    Open();
    EXPECT_EQ(forbidden(), std::vector<int32_t>());
    client.Receive(GAMEMSG_RESPONSE_EVENTTOURNAMENT_APPLY, EventApplied{ .isApplied = 1 });
    EXPECT_TRUE(Events().IsApplied(kKind));
    EXPECT_EQ(forbidden(), std::vector<int32_t>({ E::kNoHouse }));
    // Without a round the room must be ignored, otherwise kNoMovement would already be in the list
    // checked next.
    client.Receive(GAMEMSG_RESPONSE_EVENTTOURNAMENT_ROOMINFO, ShootOutRoom{ .room = 1 }); // too early
    client.Receive(GAMEMSG_RESPONSE_EVENTTOURNAMENT_INFO, EventRound{ .max = 2, .current = 1 });
    EXPECT_EQ(forbidden(), std::vector<int32_t>({ E::kNoHouse, E::kNoWarpOrParty, E::kNoTrade }));
    // The round's message makes the manager ask for the entrants by itself, and just once.
    EXPECT_EQ(client.CountSent(GAMEMSG_REQUEST_EVENTTOURNAMENT_USERINFO), 1);
    client.Receive(GAMEMSG_RESPONSE_EVENTTOURNAMENT_ROOMINFO, ShootOutRoom{ .room = 1 });
    // The same room message counts now that the round is known, and all four flags are set.
    EXPECT_EQ(forbidden().size(), 4u);

    // A cancelled match must lift each ban and also forget the application, or the player would
    // stay shut out of his house.
    client.Receive(GAMEMSG_RESPONSE_EVENTTOURNAMENT_GAMECANCEL, { 0 });
    Events().Action();
    EXPECT_EQ(forbidden(), std::vector<int32_t>());
    EXPECT_FALSE(Events().IsApplied(kKind));
}

TEST_F(ShootOut, WhoStillFightsEndsHisFightFirst)
{
    Open();
    client.Receive(GAMEMSG_RESPONSE_EVENTTOURNAMENT_APPLY, EventApplied{ .isApplied = 1 });
    client.Receive(GAMEMSG_RESPONSE_EVENTTOURNAMENT_INFO, EventRound{ .max = 2, .current = 1 });
    client.Receive(GAMEMSG_RESPONSE_EVENTTOURNAMENT_ROOMINFO, ShootOutRoom{ .room = 1 });
    ASSERT_TRUE(FindOwnChar());
    // Any index from 0 up puts him in a battle room, -1 in none.
    FindOwnChar()->SetBattleRoomIndex(0);
    // The room is already assigned, so only his fight holds the match back. Ten seconds of Actions
    // must not start it, while the first Action after the fight does.
    for (int32_t second = 0; second < 10; second++, Wait(1000))
    {
        Events().Action();
        ASSERT_FALSE(Events().IsInMatch(kKind)) << "which takes his keys";
    }
    FindOwnChar()->SetBattleRoomIndex(-1);
    Events().Action();
    EXPECT_TRUE(Events().IsInMatch(kKind));
}

TEST_F(ShootOut, ItsTableNamesWhoHasCome)
{
    Open();
    EventEntrants told;
    // The ids are 10, 11, 0, 13 and 14. The third has a name but no id, so the table must show
    // dashes for him: four names and one empty place.
    for (int32_t i = 0; i < 5; i++)
        told.entrants[i] = { .id = i == 2 ? 0 : i + 10, .name{ u"Mira" } };
    client.Receive(GAMEMSG_RESPONSE_EVENTTOURNAMENT_USERINFO, told);
    const auto* const table = client.GetDialog<CFEventTournamentTableDlg>();
    ASSERT_TRUE(table && table->IsVisible());
    int32_t named = 0, empty = 0;
    // Looks through all controls and counts by text, so the test does not depend on where the
    // layout puts the names; controls of other kinds give null and are passed over.
    for (int32_t i = 0; i < table->GetControlCount(); i++)
        if (const auto* const text = dynamic_cast<const CDUIStatic*>(table->GetControl(i)))
        {
            named += text->GetText() == std::u16string_view(u"Mira");
            empty += text->GetText() == std::u16string_view(u"----");
        }
    EXPECT_EQ(named, 4);
    EXPECT_EQ(empty, 1);
}

TEST_F(ShootOut, UnknownEventsAreNobodysBusiness)
{
    // Kind 7 is none that the manager knows. Its messages are refused, and starting it or applying
    // for it sets no flag and sends nothing, although Apply still returns true.
    EXPECT_FALSE(Events().OnServerMessage(GAMEMSG_RESPONSE_EVENTTOURNAMENT_INFO, cltMsg(1), 7));
    Events().SetRunning(7, true);
    EXPECT_TRUE(Events().Apply(7, true));
    EXPECT_FALSE(Events().AnyEventHasFlag(cltEventTournamentManager::kNoHouse));
    EXPECT_TRUE(client.sent.empty());
}
