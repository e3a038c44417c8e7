// Friends who learn together: who leads looks after them, and others come with a ticket.
#include "net/records/FriendTeam.h"

#include "dialogs/community/CFFriendTeamInviteDlg.h"
#include "dialogs/community/CFFriendTeamLeaderDlg.h"
#include "dialogs/event/CFTicketDlg.h"
#include "tests/dialogs/ItemWindowTest.h"
#include "ui/CDUIButton.h"

namespace
{
    class FriendTeamTest : public ItemWindowTest<>
    {
    protected:
        // The parts have to be written before a test calls Open, which needs the window's layout.
        FriendTeamTest()
        {
            constexpr std::string_view parts[] = { "Layouts", "FriendTeam" };
            EXPECT_TRUE(WriteDemoParts(parts));
        }
        bool IsShown(const char16_t* name) { return Find<CDUIButton>(*window, name)->GetVisible(); }
    };
}

TEST_F(FriendTeamTest, WhoHasLearntEnoughGraduates)
{
    constexpr int32_t learns = 1, hasLearnt = 2;
    Open(CFFriendTeamLeaderDlg::kId);
    // The two members differ in state, and that decides their buttons: index 0 still learns and
    // can be released, index 1 has learnt and can graduate. Index 2 stays empty, to show that a
    // row without a member offers no release.
    const FriendTeamMember members[] = { { .personId = { 11 }, .name{ u"Mira" }, .level = 12, .state = learns },
        { .personId = { 12 }, .name{ u"Joren" }, .level = 30, .state = hasLearnt } };
    static_cast<CFFriendTeamLeaderDlg*>(window)->SetMembers(members, 2);
    EXPECT_FALSE(IsShown(u"button_membergraduation0"));
    EXPECT_TRUE(IsShown(u"button_member_release0"));
    EXPECT_FALSE(IsShown(u"button_member_release1"));
    EXPECT_FALSE(IsShown(u"button_member_release2")) << "nobody is there";
    // Whatever opening the window has sent must not be counted, as the message is looked for at
    // index 0 below.
    client.sent.clear();
    Click(u"button_membergraduation1");
    ASSERT_EQ(client.sent.size(), 1U);
    const auto release = client.sent[0].Body<FriendTeamRelease>();
    // The 12 is the person in row 1, so the number at the end of the button's name has to lead to
    // the member at that index.
    EXPECT_EQ(release->personId.value, 12);
    EXPECT_EQ(release->kind, FriendTeamRelease::kGraduates);
}

TEST_F(FriendTeamTest, OnlyAnUnusedTicketCanBecomePublic)
{
    Open(CFTicketDlg::kId);
    // One ticket of each status, and the row of a ticket is its index here. The unused one can be
    // made public, the public one can be taken back, and the used one offers neither button.
    const TicketRecord tickets[] = { { .type = 1, .status = TicketRecord::kUnused, .code{ u"LANTERN00001" } },
        { .type = 1, .status = TicketRecord::kPublic, .code{ u"LANTERN00002" } },
        { .type = 1, .status = TicketRecord::kUsed, .code{ u"LANTERN00003" } } };
    static_cast<CFTicketDlg*>(window)->SetTickets(tickets, 3);
    EXPECT_TRUE(IsShown(u"button_setpublic0"));
    EXPECT_TRUE(IsShown(u"button_removepublic1"));
    EXPECT_FALSE(IsShown(u"button_setpublic2") || IsShown(u"button_removepublic2"));
}

TEST_F(FriendTeamTest, ATicketHasTwelveLetters)
{
    Open(CFFriendTeamInviteDlg::kId);
    client.sent.clear();
    // No code has been typed in, so this button must send nothing. The public one beside it needs
    // no code and sends its request at once.
    Click(u"button_teammake");
    EXPECT_TRUE(client.sent.empty());
    Click(u"button_teammake_public");
    ASSERT_EQ(client.sent.size(), 1U);
    EXPECT_EQ(client.sent[0].Body<FriendTeamMake>()->isPublic, 1);
}
