// Who is invited twice answers twice, each time whom he has read.
#include "dialogs/community/CFFriendAddAcceptDlg.h"
#include "dialogs/community/CFNationInviteAcceptDlg.h"
#include "game/community/NFriendList_Client.h"
#include "game/community/NationMessages.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "tests/ui/UiClient.h"
#include "ui/CDUIButton.h"

#include <gtest/gtest.h>

#include <array>
#include <vector>

namespace
{
    // Keeps what the dialogs send, so that a test can count the answers and read their bodies. The
    // caller gets 1 for a message; push_back returns nothing, hence the comma.
    struct InvitedClient : UiClient
    {
        int32_t SendMsg(const cltMsg& msg) override { return sent.push_back(msg), 1; }
        std::vector<cltMsg> sent;
    };
}

TEST(Invitations, ASecondNationsIsNeitherTakenForTheFirstNorLost)
{
    InvitedClient client;
    client.InstallLayout<CFNationInviteAcceptDlg>();
    client.Frame();
    const auto invite = [&](uint8_t nation)
    {
        // The four leading bytes are the number 4, low byte first; the nation stands at offset 4
        // and the rest of the 124 bytes is zero.
        std::array<uint8_t, 124> body = { 4, 0, 0, 0, nation }; // 4: an invitation
        client.Receive(GAMEMSG_RESPONSE_INVITENATION, body);
    };
    // Looks the dialog up anew for each press, since another question may have taken its place. A
    // failed assertion leaves this lambda alone and the test runs on. The frame after the click
    // lets the waiting invitation come up.
    const auto press = [&](const char16_t* button)
    {
        const auto* const question = client.GetDialog<CFNationInviteAcceptDlg>();
        ASSERT_TRUE(question && question->IsVisible());
        const CDUIControl& control = *question->FindControlByName(button);
        client.Click({ question->GetX() + control.GetX() + 2, question->GetY() + control.GetY() + 2 });
        client.Frame();
    };
    invite(7);
    invite(9);
    // Nation 7 is still being asked about, so this must add no third question: two presses below
    // have to empty the queue.
    invite(7); // he repeats himself
    press(u"button_guildaddaccept");
    press(u"button_guildaddrefuse");
    client.Frame();
    EXPECT_FALSE(client.GetDialog<CFNationInviteAcceptDlg>());
    ASSERT_EQ(client.sent.size(), 2U);
    // Answers go out in the order of the invitations: yes to 7 first, then no to 9.
    for (const auto& [place, accepted, nation] : { std::tuple{ 0, 1, 7 }, std::tuple{ 1, 0, 9 } })
    {
        const auto answer = client.sent[size_t(place)].Body<NationInvitationAnswer>();
        EXPECT_EQ(answer->accepted, accepted);
        EXPECT_EQ(answer->nation.value, nation);
    }
}

TEST(Invitations, WhoHasJoinedByAnotherWayIsAskedNoMore)
{
    InvitedClient client;
    client.InstallLayout<CFNationInviteAcceptDlg>();
    client.Frame();
    for (const uint8_t nation : { 7, 9 })
        client.Receive(GAMEMSG_RESPONSE_INVITENATION, std::array<uint8_t, 124>{ 4, 0, 0, 0, nation });
    EXPECT_TRUE(client.GetDialog<CFNationInviteAcceptDlg>());
    // Nation 3 is neither of the two that invited him, so no invitation can count as accepted by
    // this news.
    MyNationInfo founded;
    founded.id = { 3 };
    client.Receive(GAMEMSG_RESPONSE_MYNATIONINFO, founded);
    client.Frame();
    EXPECT_FALSE(client.GetDialog<CFNationInviteAcceptDlg>()) << "neither the first nor who waited behind it";
    EXPECT_TRUE(client.sent.empty()) << "nobody was refused";
}

TEST(Invitations, AFriendWhoHasForgottenThePlayerMayAskHimAnew)
{
    constexpr uint32_t untilAsked = 11'000;
    InvitedClient client;
    client.InstallLayout<CFFriendAddAcceptDlg>();
    const FullPersonId karl{ 1, { 77 } };
    const auto befriend = [&] { client.Receive(GAMEMSG_RESPONSE_FRIENDADDACCEPT, FriendRecord{ .key = karl }); };
    // He is on the friend list before his request comes in, and that must not swallow the request.
    befriend();
    client.Receive(GAMEMSG_RESPONSE_FRIENDADD, FriendAsks{ .key = karl, .name{ u"Karl" } });
    client.Frame(untilAsked);
    const auto* const question = client.GetDialog<CFFriendAddAcceptDlg>();
    ASSERT_TRUE(question);
    EXPECT_TRUE(question->IsVisible());
    // No frame runs between this record and the check: the message itself has to hide the
    // question, and the pointer taken above is still read.
    befriend(); // both had asked
    EXPECT_FALSE(question->IsVisible());
}
