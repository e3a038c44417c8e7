// The league of duels: an opponent's question answers itself once, the search is timed, and lists leave out who is no
// more.
#include "net/records/DAVLeague.h"

#include "dialogs/community/ChatChannels.h"
#include "dialogs/league/CFLOAAcceptDlg.h"
#include "dialogs/league/CFLOAMainBGDlg.h"
#include "dialogs/league/CFLOAMatchingDlg.h"
#include "dialogs/league/CFLOAObserveDlg.h"
#include "dialogs/league/CFLOAResultDlg.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "tests/ui/UiClient.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <vector>

namespace
{
    struct LeagueClient : UiClient
    {
        // Keeps a copy of the message and reports 1 to the caller, so the tests can count what
        // would have gone to the server.
        int32_t SendMsg(const cltMsg& msg) override { return sent.push_back(msg), 1; }
        int32_t CountSent(uint16_t type) const { return int32_t(std::ranges::count(sent, type, &cltMsg::GetType)); }
        std::vector<cltMsg> sent;
    };

    struct DavLeague : testing::Test
    {
        DavLeague()
        {
            client.InstallLayout<CFLOAAcceptDlg>();
            client.InstallLayout<CFLOAMatchingDlg>();
            client.InstallLayout<CFLOAMainBGDlg>();
            client.InstallLayout<CFLOAObserveDlg>();
            // Without this frame the first step of a test would start the clock instead of moving
            // it on.
            client.Frame(); // its clock runs
        }
        // Goes on in single frames, each a millisecond longer than a second, so that every frame
        // carries the clock past a full one. The surplus stays small: 59 steps make 59.059
        // seconds.
        void PassSeconds(int32_t seconds)
        {
            for (int32_t i = 0; i < seconds; i++)
                client.Frame(1001);
        }
        // Gives the first answer sent. If there is none, both fields are 9, which fits neither the
        // 0 nor the 1 that the tests expect, so a missing answer fails instead of passing for a
        // refusal.
        DAVAcceptAnswer FindAnswer() const
        {
            const auto found = std::ranges::find(client.sent, GAMEMSG_REQUEST_DAV_ACCEPTBATTLEANSWER, &cltMsg::GetType);
            return found == client.sent.end() ? DAVAcceptAnswer{ 9, 9 } : *found->Body<DAVAcceptAnswer>();
        }
        // Clicks a button the way a player does. Its position is relative to the window, so both
        // are added, and 4 more pixels land inside its edge. The window must be open.
        void Press(WindowId dialog, const char16_t* name)
        {
            CDialogInterface* const window = client.GetDialog(dialog);
            const CDUIControl* const button = window->FindControlByName(name);
            client.Click({ window->GetX() + button->GetX() + 4, window->GetY() + button->GetY() + 4 });
        }

        LeagueClient client;
    };
}

// Forty seconds run well past the half minute, so an answer repeated after the end would be
// counted too. The refusal is marked as a timeout, and no reset of the state follows, for nothing
// was accepted.
TEST_F(DavLeague, WhoDoesNotAnswerInTimeHasDeclinedOnce)
{
    ASSERT_TRUE(client.GetOrOpenDialog<CFLOAAcceptDlg>());
    PassSeconds(40);
    EXPECT_FALSE(client.GetDialog<CFLOAAcceptDlg>());
    EXPECT_EQ(client.CountSent(GAMEMSG_REQUEST_DAV_ACCEPTBATTLEANSWER), 1);
    EXPECT_EQ(FindAnswer().accepts, 0);
    EXPECT_EQ(FindAnswer().isTimeOut, 1);
    EXPECT_EQ(client.CountSent(GAMEMSG_REQUEST_DAV_INITSTATE), 0);
}

// Nine frames of 3 seconds make 27, so the window still stands; the tenth makes 30 and closes it.
// A clock that took off one second for each frame would have counted only 10 by then.
TEST_F(DavLeague, TheHalfMinuteIsOneOnASlowMachineToo)
{
    ASSERT_TRUE(client.GetOrOpenDialog<CFLOAAcceptDlg>());
    for (int32_t i = 0; i < 9; i++)
        client.Frame(3000);
    EXPECT_TRUE(client.GetDialog<CFLOAAcceptDlg>());
    client.Frame(3000);
    EXPECT_FALSE(client.GetDialog<CFLOAAcceptDlg>());
}

// The second press must not send another answer. When the wait runs out, the acceptance stands as
// the only answer, and a single reset of the state is sent in place of a refusal.
TEST_F(DavLeague, WhoAcceptedAndIsLeftWaitingIsFreeAgain)
{
    ASSERT_TRUE(client.GetOrOpenDialog<CFLOAAcceptDlg>());
    client.Frame();
    Press(CFLOAAcceptDlg::kId, u"button_ok");
    Press(CFLOAAcceptDlg::kId, u"button_ok"); // it is disabled now
    PassSeconds(40);
    EXPECT_FALSE(client.GetDialog<CFLOAAcceptDlg>());
    EXPECT_EQ(client.CountSent(GAMEMSG_REQUEST_DAV_ACCEPTBATTLEANSWER), 1);
    EXPECT_EQ(FindAnswer().accepts, 1);
    EXPECT_EQ(client.CountSent(GAMEMSG_REQUEST_DAV_INITSTATE), 1);
}

TEST_F(DavLeague, TheSearchCountsMinutesAndSeconds)
{
    auto* const search = client.GetOrOpenDialog<CFLOAMatchingDlg>();
    ASSERT_TRUE(search);
    // Joins the four digits, each a text control of its own, into minutes and seconds, such as
    // 0059.
    const auto shown = [&]
    {
        std::u16string text;
        for (const char16_t* name :
            { u"statictext_minute00", u"statictext_minute01", u"statictext_second00", u"statictext_second01" })
            text += dynamic_cast<CDUIStatic*>(search->FindControlByName(name))->GetText();
        return text;
    };
    PassSeconds(59);
    EXPECT_EQ(shown(), u"0059");
    // The sixtieth second carries over: the seconds return to 00 and the minute becomes 01.
    PassSeconds(1);
    EXPECT_EQ(shown(), u"0100");
    Press(CFLOAMatchingDlg::kId, u"button_close");
    EXPECT_EQ(client.CountSent(GAMEMSG_REQUEST_DAV_SEARCHOPPONENT), 1);
    EXPECT_TRUE(client.GetDialog<CFLOAMatchingDlg>()); // until the server agrees
    // Closing only asks the server. Its answer, even with nothing but default values, is what ends
    // the window.
    client.Receive(GAMEMSG_RESPONSE_DAV_SEARCHOPPONENT, DAVSearchNews{});
    EXPECT_FALSE(client.GetDialog<CFLOAMatchingDlg>());
}

// Of the seven matches, 100 to 106, two drop out: one has the number -1, the other a tier beyond
// kDAVNoTier. The five left fill a page of four and a second one with 106 alone.
TEST_F(DavLeague, MatchesOfNobodyAreNotListed)
{
    client.GetOrOpenDialog<CFLOAMainBGDlg>();
    Press(CFLOAMainBGDlg::kId, u"button_observe");
    auto* const page = client.GetDialog<CFLOAObserveDlg>();
    ASSERT_TRUE(page);
    DAVBattleInfo news;
    news.lastPage = 1;
    for (int32_t i = 0; i < 7; i++)
        news.battles[i].number = 100 + i;
    news.battles[1].number = -1;
    news.battles[2].tiers[1] = kDAVNoTier + 1;
    client.Receive(GAMEMSG_RESPONSE_DAV_BATTLEINFO, news);
    auto* const list = dynamic_cast<CDUIListBox*>(page->FindControlByName(u"listbox_observe"));
    EXPECT_EQ(list->GetCount(), 4);
    client.Frame();
    Press(CFLOAObserveDlg::kId, u"button_next");
    ASSERT_EQ(list->GetCount(), 1);
    EXPECT_EQ(list->GetItem(0)->columns[0].userValue, 106);
    // Past the last page the button changes nothing, so the single match stays listed.
    Press(CFLOAObserveDlg::kId, u"button_next"); // there is none
    EXPECT_EQ(list->GetCount(), 1);
}

TEST_F(DavLeague, WhatIsSaidAfterAMatchCanBeRead)
{
    // The fixture does not install this layout, and the window has to be open before the line is
    // said.
    client.InstallLayout<CFLOAResultDlg>();
    auto* const result = client.GetOrOpenDialog<CFLOAResultDlg>();
    ASSERT_TRUE(result);
    client.AddChatLine(u"Ada", 5, u"Well played!", kChatLeagueOfAll, 0, 0, 0);
    const auto* const talk = dynamic_cast<const CDUIEditBox*>(result->FindControlByName(u"imeedit_chat"));
    ASSERT_TRUE(talk);
    EXPECT_NE(std::u16string_view(talk->GetText()).find(u"Well played!"), std::u16string_view::npos);
}
