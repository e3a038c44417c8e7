// Tournaments, bets, guild fights and battlegrounds: what the player asks for, and what is refused before it is asked.
#include "demo/DemoPart.h"
#include "dialogs/battle/CFBubbleGageDlg.h"
#include "dialogs/battlefield/CFBattleGroundEntryDlg.h"
#include "dialogs/league/CFBFTeamLeagueApplyDlg.h"
#include "dialogs/league/CFLG3ApplyDlg.h"
#include "dialogs/pvp/CFCombatInvitationDlg.h"
#include "dialogs/pvp/CFFightGameDlg.h"
#include "dialogs/pvp/CFGfApplyDlg.h"
#include "dialogs/pvp/CFHallofFameDlg.h"
#include "dialogs/pvp/CFWeekTMApplyDlg.h"
#include "dialogs/pvp/CFWeekTMMatchDlg.h"
#include "game/battlefield/cltBattleGroundManagerClient.h"
#include "game/league/cltBFTeamLeagueRecords.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/Ranks.h"
#include "net/records/Tournaments.h"
#include "present/cltFightGameManagerClient.h"
#include "tests/NumberedTexts.h"
#include "tests/dialogs/SmallModel.h"
#include "tests/ui/UiClient.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <limits>
#include <vector>

namespace
{
    // Records what would go to the server. The list grows through a whole test unless the test
    // clears it, so the counts are totals up to that point.
    struct CompetitionClient : UiClient
    {
        CompetitionClient() { pclFightGame = MakeOwned<cltFightGameManagerClient>(); }
        int32_t SendMsg(const cltMsg& msg) override { return sent.push_back(msg), 1; }
        int32_t CountSent(uint16_t type) const { return int32_t(std::ranges::count(sent, type, &cltMsg::GetType)); }
        std::vector<cltMsg> sent;
    };

    struct Competitions : testing::Test
    {
        Competitions()
        {
            // The layouts several tests share are installed here, before any message can open
            // their windows; rarer ones are installed by the test that needs them.
            client.InstallLayout<CFWeekTMApplyDlg>();
            client.InstallLayout<CFWeekTMMatchDlg>();
            client.InstallLayout<CFFightGameDlg>();
            client.InstallLayout<CFBattleGroundEntryDlg>();
            client.Frame(); // the clock runs
            cltPersonInfoChild& person = *client.GetPersonInfoManager().GetPersonInfo(kOwnSlot);
            // The level is written before the character is initialised below.
            person.GetSol(0)->SetLevel(25);
            cltCharClient& self = *client.GetCharManager().GetChar(kOwnSlot);
            self.Init(kOwnSlot, { .unique = { 1 } }, 1, {}, true); // now he has a level
            client.GetCharManager().AddChar(self);
        }
        // Clicks a little inside the button's corner. A missing window or button fails here with
        // the button's name, but the assertion leaves this helper alone and the caller goes on.
        void Press(WindowId dialog, const char16_t* name)
        {
            CDialogInterface* const window = client.GetDialog(dialog);
            const CDUIControl* const button = window ? window->FindControlByName(name) : nullptr;
            ASSERT_TRUE(button) << Narrow(name);
            client.Click({ window->GetX() + button->GetX() + 4, window->GetY() + button->GetY() + 4 });
        }
        // Cuts each character to one byte, which suits the plain ASCII names used here for test
        // messages and nothing beyond.
        static std::string Narrow(std::u16string_view text) { return { text.begin(), text.end() }; }

        CompetitionClient client;
        SmallModel model{ client };
    };
}

TEST_F(Competitions, TheCupTakesApplicationsAndHidesItsTableUntilThen)
{
    // Status 1 alone must bring up the form; the test never opens it.
    client.Receive(GAMEMSG_RESPONSE_WTMSTATUS, TournamentStatus{ .status = 1, .milliseconds = 90'000 });
    const auto* const form = client.GetDialog<CFWeekTMApplyDlg>();
    ASSERT_TRUE(form && form->IsVisible());
    Press(CFWeekTMApplyDlg::kId, u"button_apply");
    EXPECT_EQ(client.CountSent(GAMEMSG_REQUEST_WTMAPPLY), 1);

    WeeklyFights fights;
    fights.table.fights[0] = { .first{ u"Mira" }, .second{ u"Elin" }, .id = 7, .map = 1 };
    client.Receive(GAMEMSG_RESPONSE_WTMFIGHTERINFO, fights);
    // Looks the table up at each call. It has to exist by then, as neither the window nor the list
    // is checked for null.
    const auto rows = [&]
    {
        auto* const table = client.GetDialog<CFWeekTMMatchDlg>();
        return dynamic_cast<CDUIListBox*>(table->FindControlByName(u"listbox_fight"))->GetCount();
    };
    EXPECT_EQ(rows(), 0); // nobody is drawn yet
    client.Receive(GAMEMSG_RESPONSE_WTMSTATUS, TournamentStatus{ .status = 5, .round = 1, .milliseconds = 9'000 });
    // The same fights are sent again after the status has changed, since the first delivery came
    // while the table had to stay empty.
    client.Receive(GAMEMSG_RESPONSE_WTMFIGHTERINFO, fights);
    EXPECT_EQ(rows(), 1);
    // The last status takes the form away altogether, where a battleground merely keeps it hidden.
    client.Receive(GAMEMSG_RESPONSE_WTMSTATUS, TournamentStatus{ .status = 10 });
    EXPECT_FALSE(client.GetDialog<CFWeekTMApplyDlg>());
}

TEST_F(Competitions, ACupWaitsUntilThePlayerIsBackFromABattleground)
{
    // The flag must be set before the news arrives. The form is then created but not shown, so it
    // is ready for his return.
    client.GetCharManager().GetChar(kOwnSlot)->GetStatus().SetFlags(cltCharStatus::Battleground);
    client.Receive(GAMEMSG_RESPONSE_WTMSTATUS, TournamentStatus{ .status = 1, .milliseconds = 90'000 });
    const auto* const form = client.GetDialog<CFWeekTMApplyDlg>();
    EXPECT_TRUE(form && !form->IsVisible());
}

TEST_F(Competitions, ALeagueThatIsOverTakesNoApplications)
{
    client.InstallLayout<CFLG3ApplyDlg>();
    client.Receive(GAMEMSG_RESPONSE_LG3STATUS, LeagueStatus{ .status = 1, .milliseconds = 90'000 });
    const auto* const form = client.GetDialog<CFLG3ApplyDlg>();
    ASSERT_TRUE(form);
    // The reference is kept across the second message, so the same form must still be there, with
    // its button hidden.
    const CDUIControl& apply = *form->FindControlByName(u"button_apply");
    EXPECT_TRUE(apply.GetVisible());
    // No time is given, so it is zero; the status alone must be enough to take the button away.
    client.Receive(GAMEMSG_RESPONSE_LG3STATUS, LeagueStatus{ .status = 12 }); // nobody knows when the next one is
    EXPECT_FALSE(apply.GetVisible());
}

TEST_F(Competitions, GuildsHearTheirFightBeginWithoutTheWindow)
{
    client.InstallLayout<CFGfApplyDlg>();
    client.Receive(
        GAMEMSG_RESPONSE_GFSTATUS, GuildFightStatus{ .status = CFGfApplyDlg::kStarts, .milliseconds = 12'000 });
    auto* const form = client.GetDialog<CFGfApplyDlg>();
    ASSERT_TRUE(form);
    // A hidden form must go on counting, as the announcement depends on the clock and not on the
    // window.
    form->Hide();
    // Empties the lines that the status itself may have caused, so that exactly one is left to
    // expect.
    client.GetTextMotion() = {};
    // 12,000 less 1,500 leaves 10,500 milliseconds, which is 10 whole seconds and the moment for
    // the announcement.
    client.Frame(1'500);
    ASSERT_EQ(client.GetTextMotion().GetLineCount(), 1);
    EXPECT_EQ(client.GetTextMotion().GetLine(0), u"The guilds fight in 10 seconds!");
}

TEST_F(Competitions, APhaseWithoutATimeOfItsOwnGoesOnWithTheLastOne)
{
    client.InstallLayout<CFBFTeamLeagueApplyDlg>();
    client.Receive(GAMEMSG_RESPONSE_BFTEAMLEAGUE_STATUS, TeamLeagueStatus{ .status = 3, .milliseconds = 600'000 });
    client.Frame(70'000);
    // The new phase repeats 600,000 milliseconds, but the countdown must not start over. Of 10
    // minutes 70 seconds have passed, so 8 min 50 s remain; a restart would show 10 minutes.
    client.Receive(GAMEMSG_RESPONSE_BFTEAMLEAGUE_STATUS, TeamLeagueStatus{ .status = 4, .milliseconds = 600'000 });
    const auto* const form = client.GetDialog<CFBFTeamLeagueApplyDlg>();
    ASSERT_TRUE(form);
    const auto* const text = dynamic_cast<const CDUIColorStatic*>(form->FindControlByName(u"colorstatic_explain"));
    ASSERT_TRUE(text);
    EXPECT_NE(std::u16string_view(text->GetText()).find(u"8 min 50 s"), std::u16string_view::npos);
}

TEST_F(Competitions, ABetIsSentOnlyWithinItsLimits)
{
    // The message carries all eight fighters in a row, so the array is wrapped to be sent as one
    // body. Those not filled in stay at their defaults.
    struct
    {
        FightGameFighterInfo fighters[8];
    } fighters;
    fighters.fighters[0].kind = 1;
    client.Receive(GAMEMSG_RESPONSE_FIGHTGAME_FIGHTER, fighters);
    client.Receive(GAMEMSG_RESPONSE_FIGHTGAME_INFO, FightGameNews{ .state = 2, .round = 8 });
    ASSERT_TRUE(client.GetOrOpenDialog<CFFightGameDlg>());
    client.GetDialog<CFFightGameDlg>()->Show();
    FightGameList list;
    list.rows[0] = { .first = 1, .poolLow = 1'000 };
    list.totalLow = 4'000;
    client.Receive(GAMEMSG_RESPONSE_FIGHTGMAE_BATTINGINFO, list);
    auto& window = *client.GetDialog<CFFightGameDlg>();
    // A bet goes to the selected row, so one must be chosen before the button can send anything.
    dynamic_cast<CDUIListBox&>(*window.FindControlByName(u"listbox_battinginfo")).SetSelectedIndex(0);
    // More than the largest amount tried below, so a refusal comes from the limit and not from an
    // empty purse.
    client.GetPersonInfoManager().GetPersonInfo(kOwnSlot)->SetMoney(2'000'000'000);

    // Both limits are tried from either side: 10,000 and 1,250,000,000 are still accepted, one
    // less and one more are not.
    const struct
    {
        const char16_t* amount;
        int32_t sent;
    } cases[] = { { u"9999", 0 }, { u"10000", 1 }, { u"1250000000", 1 }, { u"1250000001", 0 } };
    for (const auto& c : cases)
    {
        SCOPED_TRACE(Narrow(c.amount));
        // The count must tell of this amount alone, not of the accepted one before it.
        client.sent.clear();
        dynamic_cast<CDUIEditBox&>(*window.FindControlByName(u"editbox_money")).SetText(c.amount);
        Press(CFFightGameDlg::kId, u"button_batting");
        EXPECT_EQ(client.CountSent(GAMEMSG_REQUEST_FIGHGAME_ADDBATTING), c.sent);
    }
    // The largest signed 64-bit number. Any payout worked out by multiplying it would overflow and
    // could turn negative, so the first character must not be a minus. The frame gives the window
    // time to show the payout.
    dynamic_cast<CDUIEditBox&>(*window.FindControlByName(u"editbox_money")).SetText(u"9223372036854775807");
    client.Frame();
    const auto& payout = dynamic_cast<CDUIStatic&>(*window.FindControlByName(u"statictext_formoney"));
    EXPECT_NE(std::u16string(payout.GetText()).substr(0, 1), u"-") << "more than a number can say";

    client.sent.clear();
    // The run leads out of one game into the next and then repeats the last state. The fighters
    // must be asked for once in all, so the repetition may not ask again.
    for (const int32_t state : { 3, 8, 2, 2 })
        client.Receive(GAMEMSG_RESPONSE_FIGHTGAME_INFO, FightGameNews{ .state = state, .round = 8 });
    EXPECT_EQ(client.CountSent(GAMEMSG_REQUEST_FIGHTGAME_FIGHTER), 1) << "others fight in the next game";
}

TEST_F(Competitions, ASecondInvitationWaitsForTheFirst)
{
    client.InstallLayout<CFCombatInvitationDlg>();
    // Both rooms arrive before any answer, so the second must not overwrite the name in the open
    // question.
    for (const char16_t* const owner : { u"Mira", u"Elin" })
    {
        CombatRoom room;
        room.ownerName = owner;
        client.Receive(GAMEMSG_RESPONSE_COMBAT_INVITATION, room);
    }
    // Gives an empty text when no question is open, so a missing dialog shows up as a wrong name
    // and not as a crash.
    const auto inviter = [&]
    {
        auto* const question = client.GetDialog<CFCombatInvitationDlg>();
        return question
                   ? std::u16string(
                         dynamic_cast<CDUIStatic&>(*question->FindControlByName(u"statictext_sendname_e")).GetText())
                   : std::u16string();
    };
    EXPECT_EQ(inviter(), u"Mira");
    client.CloseDialog(CFCombatInvitationDlg::kId);
    // Lets the closed window go before the next is called; the waiting invitation needs the place.
    client.Frame();
    InvitationDlg::CallNext();
    EXPECT_EQ(inviter(), u"Elin");
}

TEST_F(Competitions, FourMustGoAlongToTheBattleground)
{
    cltPersonInfoChild& person = *client.GetPersonInfoManager().GetPersonInfo(kOwnSlot);
    // Fills places 1 to 5 with living companions whose ids are 11 to 15. Place 0 is left as the
    // fixture set it.
    for (int32_t place = 1; place < 6; place++)
    {
        cltSolInfo& sol = *person.GetSol(place);
        sol.SetKind(2);
        sol.SetLife(10);
        sol.GetRecord().id = 10 + place;
    }
    auto* const entry = client.GetOrOpenDialog<CFBattleGroundEntryDlg>();
    ASSERT_TRUE(entry);
    entry->Show();
    const auto tick = [&](int32_t which)
    {
        // The tick boxes are numbered by place, so place 1 has control 14630.
        constexpr int32_t firstTick = 14629;
        const CDUIControl& button = *entry->FindControl(firstTick + which);
        client.Click({ entry->GetX() + button.GetX() + 4, entry->GetY() + button.GetY() + 4 });
    };
    // Three are chosen, one too few, so the button must send nothing.
    for (const int32_t which : { 1, 2, 3 })
        tick(which);
    Press(CFBattleGroundEntryDlg::kId, u"button_entry");
    EXPECT_EQ(client.CountSent(GAMEMSG_REQUEST_BGAPPLY), 0);
    // Place 3 now holds id 20 instead of 13. A choice belongs to the one chosen and not to the
    // place, so the tick there must lapse.
    person.GetSol(3)->GetRecord().id = 20;
    // Lets the window notice the change before the next click.
    entry->Action();
    // With the third choice lapsed, 1, 2 and 4 make three again. Were the old tick still counted,
    // this would be four and the application would go out.
    tick(4);
    Press(CFBattleGroundEntryDlg::kId, u"button_entry");
    EXPECT_EQ(client.CountSent(GAMEMSG_REQUEST_BGAPPLY), 0) << "who stands third now has not been chosen";
    // Place 3, ticked anew, completes the four. The click on 5 is one too many and must not spoil
    // the application.
    for (const int32_t which : { 3, 5 }) // the fifth stays at home
        tick(which);
    Press(CFBattleGroundEntryDlg::kId, u"button_entry");
    EXPECT_EQ(client.CountSent(GAMEMSG_REQUEST_BGAPPLY), 1);
    // The list was never cleared, so this total covers the refused presses too.
    EXPECT_EQ(client.CountSent(3170), 8); // who rests, place by place
}

TEST(TeamLeagueRecords, KeepOnlyMatchesThatWerePlayed)
{
    // Rows without a match number or without a time are dropped and the rest close up: of four
    // rows, matches 3 and 5 stay, so 5 moves to index 1. The second list was never filled and
    // gives no rows.
    TeamLeagueResults told;
    told.lists[0][0] = { .match = 3, .time = 100 };
    told.lists[0][1] = { .match = 0, .time = 100 };
    told.lists[0][2] = { .match = 4, .time = 0 };
    told.lists[0][3] = { .match = 5, .time = 90 };
    cltBFTeamLeagueRecords records;
    records.SetResults(told);
    ASSERT_EQ(records.GetResults(0).size(), 2u);
    EXPECT_EQ(records.GetResults(0)[1].match, 5);
    EXPECT_TRUE(records.GetResults(1).empty());
}

TEST_F(Competitions, AFullBubbleGaugeTurnsRedOnce)
{
    client.InstallLayout<CFBubbleGageDlg>();
    auto* const gauge = client.GetOrOpenDialog<CFBubbleGageDlg>();
    ASSERT_TRUE(gauge);
    const auto isLit = [&](const char16_t* name) { return gauge->FindControlByName(name)->GetVisible(); };
    gauge->Step(true);
    EXPECT_TRUE(isLit(u"imagestatic_Bubble0"));
    // With the step above that makes six in a row, enough to fill the gauge; the plain bubbles
    // then give way to the red ones.
    for (int32_t i = 0; i < 5; i++)
        gauge->Step(true);
    EXPECT_FALSE(isLit(u"imagestatic_Bubble0"));
    EXPECT_TRUE(isLit(u"imagestatic_BubbleRed3"));
    gauge->HideBubble(-1);
    // A lost step puts out the last red bubble. Winning it back must light the red one again and
    // not a plain one.
    gauge->Step(false);
    EXPECT_FALSE(isLit(u"imagestatic_BubbleRed3"));
    gauge->Step(true);
    EXPECT_TRUE(isLit(u"imagestatic_BubbleRed3")) << "it is won back";
    // Clearing has to reach the red bubbles as well as the plain ones.
    gauge->ClearBubbles();
    EXPECT_FALSE(isLit(u"imagestatic_BubbleRed0"));
}

TEST_F(Competitions, ARateIsAPercentageWhateverTheServerSends)
{
    constexpr std::string_view layouts[] = { "Layouts" };
    // This window is read from the written layouts rather than from an installed one, so they must
    // be in place before it opens.
    ASSERT_TRUE(WriteDemoParts(layouts));

    client.OpenDialog(CFHallofFameDlg::kId);
    struct Ranks
    {
        // Four bytes come before the ranks in the message; without them each entry would be read
        // from the wrong offset.
        int32_t unused0 = 0;
        LeagueRank entries[3];
    } ranks;
    // Converting a NaN, or a value far beyond the integer range, to an integer is undefined in
    // C++, so the rate must be bounded first. The three give 0%, 100% and, with the half dropped,
    // 62%.
    constexpr float rates[] = { std::numeric_limits<float>::quiet_NaN(), 3e30f, 62.5f };
    for (int32_t i = 0; i < 3; i++)
    {
        ranks.entries[i].rank = i + 1;
        ranks.entries[i].winRate = rates[i];
    }
    client.Receive(GAMEMSG_RESPONSE_HALLOFFAME_LEAGUERANKLIST, ranks);

    const CDUIListBox* board = nullptr;
    const CDUIDialog& window = *client.GetDialog<CFHallofFameDlg>();
    // The list sits in one of the window's child dialogs, so they are searched in turn until one
    // has it. A child without it gives null, and the cast passes that on.
    for (int32_t i = 0; i < window.GetChildCount() && !board; i++)
        board = dynamic_cast<const CDUIListBox*>(window.GetChildDialog(i)->FindControlByName(u"listbox_rank"));
    ASSERT_TRUE(board);
    constexpr int32_t rate = 4;
    const std::u16string_view told[] = { u"0%", u"100%", u"62%" };
    for (int32_t i = 0; i < 3; i++)
        EXPECT_EQ(std::u16string_view(board->GetItemText(i, rate)), told[i]);
}
