// Who writes to the player gets a window of his own, and keeps it.
#include "net/records/PrivateChat.h"

#include "dialogs/community/CChattingMacroTexts.h"
#include "dialogs/community/CFChatDlg.h"
#include "dialogs/community/CFInfoDlg.h"
#include "dialogs/community/CFPrivateChatDlg.h"
#include "dialogs/community/CFPrivateChatPopUpMenuDlg.h"
#include "dialogs/community/PrivateChatManager.h"
#include "dialogs/menu/CFExitConfirmDlg.h"
#include "game/char/Lookups.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "tests/dialogs/SmallModel.h"
#include "tests/ui/UiClient.h"
#include "ui/CDUIEditBox.h"
#include "ui/LateAnswer.h"

#include <gtest/gtest.h>

namespace
{
    // Puts a PrivateChatManager into pclPrivateChats as soon as the client exists, before the
    // first message is received, since the tests check the windows that whispers lead to.
    class TalkingClient : public UiClient
    {
    public:
        TalkingClient() { pclPrivateChats = MakeOwned<PrivateChatManager>(); }
    };

    // Plays the server towards one client. Messages go in through Hear() or client.Receive(), and
    // the outcome is read from the chat windows by their slot.
    struct PrivateChatTest : testing::Test
    {
        PrivateChatTest()
        {
            // The body of the constructor runs after client and model have been built, so the
            // layouts are on disk before any test opens a window.
            constexpr std::string_view layouts[] = { "Layouts" };
            EXPECT_TRUE(WriteDemoParts(layouts));
        }

        // One number serves as person and as character, and the name follows from it: 101 becomes
        // "Player 101". Two calls with the same number therefore describe the same partner, and a
        // window can be compared with a member made afresh.
        static PrivateChatMember Member(int32_t id)
        {
            PrivateChatMember member{ .who = FullPersonId({ id }), .charId = { id } };
            member.name = Format(u"Player %d", id);
            return member;
        }
        // Room 0 makes the words a whisper. Any other room makes them talk of that room, which
        // opens no private window for the speaker.
        void Hear(int32_t speaker, int32_t room = 0)
        {
            Whisper whisper{ .room = room, .speaker = Member(speaker), .colour = 2 };
            whisper.text = u"Hello";
            client.Receive(GAMEMSG_RESPONSE_SECRETCHAT, whisper);
        }
        // The windows have consecutive ids from kId on, one for each slot. The result is null
        // while a slot is closed, so the tests use it both to ask whether a window is there and to
        // reach it.
        CFPrivateChatDlg* Window(int32_t slot)
        {
            return dynamic_cast<CFPrivateChatDlg*>(client.GetDialog(CFPrivateChatDlg::kId + slot));
        }

        // Stands before model, which is given a reference to it: members are built in this order
        // and destroyed in the reverse one.
        TalkingClient client;
        SmallModel model{ client };
    };
}

TEST_F(PrivateChatTest, EachPartnerHasOneWindowAndTheEleventhNone)
{
    // Each of the eleven speaks twice. If the second whisper opened another window, 101 would hold
    // slots 0 and 1, and the check that slot s belongs to 101 + s would fail.
    for (int32_t speaker = 101; speaker <= 111; speaker++)
        for (int32_t i = 0; i < 2; i++)
            Hear(speaker);
    for (int32_t slot = 0; slot < PrivateChatManager::kWindows; slot++)
        ASSERT_TRUE(Window(slot) && Window(slot)->MatchesPartner(Member(101 + slot))) << slot;
    // Speaker 111 had no window so far. Once slot 3 is free his next whisper has to take it, while
    // the other partners keep theirs.
    client.CloseDialog(CFPrivateChatDlg::kId + 3);
    Hear(111);
    EXPECT_TRUE(Window(3) && Window(3)->MatchesPartner(Member(111)));
}

TEST_F(PrivateChatTest, WhoComesBackUnderAnotherNameIsAnsweredThere)
{
    Hear(101);
    // The person is still 101, and only his character and name change. He is recognised by the
    // person, so the open window has to take over the new character instead of a second window
    // opening.
    Whisper whisper{ .speaker = Member(101), .colour = 2, .level = 7 };
    whisper.speaker.charId = { 202 };
    whisper.speaker.name = u"Ann";
    whisper.text = u"It's me";
    client.Receive(GAMEMSG_RESPONSE_SECRETCHAT, whisper);
    ASSERT_TRUE(Window(0));
    EXPECT_FALSE(Window(1));
    // A reference into the window's own list. The later message is judged through it too, so the
    // window must stay open and keep this entry in place until the test ends.
    const PrivateChatMember& partner = Window(0)->GetMembers().front();
    EXPECT_EQ(partner.charId.value, 202) << "101 is somebody else by now";
    EXPECT_EQ(std::u16string(partner.name), u"Ann");

    // Here the character remains 202 and only the name differs from the last whisper. Such a name
    // is not taken over, and the partner is still Ann.
    whisper.speaker.name = u"Notice"; // as his craft speaks
    client.Receive(GAMEMSG_RESPONSE_SECRETCHAT, whisper);
    EXPECT_EQ(std::u16string(partner.name), u"Ann");
}

TEST_F(PrivateChatTest, NamesakesOfTwoServersHaveWindowsOfTheirOwn)
{
    client.SetServerAttributes(kServerSeveralServers);
    // The player bears the same name, so a whisper must not be taken for his own words because of
    // the name alone.
    FindOwnPerson()->SetName(u"Ann");
    // Gives person 101 on server 1 and person 102 on server 2, both called Ann. A search for the
    // partner by name alone would put the second one into the first one's window.
    for (const int32_t home : { 1, 2 })
    {
        Whisper whisper{ .speaker = Member(100 + home), .colour = 2 };
        whisper.speaker.name = u"Ann";
        whisper.speaker.shownServer = home;
        whisper.text = u"Hello";
        client.Receive(GAMEMSG_RESPONSE_SECRETCHAT, whisper);
    }
    EXPECT_TRUE(Window(0) && Window(1));
}

TEST_F(PrivateChatTest, WhoAnswersWhenThePlayerHasClosedTheWindowIsHeard)
{
    Hear(101);
    LateAnswer::OnSent(GAMEMSG_REQUEST_SECRETCHAT); // whose name the others' words bear
    {
        // The click lasts just for this block, so the window is closed within it, while the frame
        // and the next whisper come after it has ended.
        const LateAnswer::Click click;
        client.CloseDialog(CFPrivateChatDlg::kId);
    }
    client.Frame();
    // The window has to be gone before 101 speaks again, or the last check would be met by the old
    // one.
    ASSERT_FALSE(Window(0));
    Hear(101);
    EXPECT_TRUE(Window(0));
}

TEST_F(PrivateChatTest, WhoWritesWhileThePlayerLeavesIsHeard)
{
    // The question whether to leave stays open while the whisper arrives, and it must not keep the
    // chat window from opening.
    ASSERT_TRUE(client.OpenDialog(CFExitConfirmDlg::kId));
    Hear(101);
    EXPECT_TRUE(Window(0));
}

TEST_F(PrivateChatTest, AWhisperIsRepeatedToWhoWroteLast)
{
    PrivateChatManager& chats = client.GetPrivateChats();
    // Nobody has been written to or heard yet, so there is nothing to repeat and the call says so
    // with false.
    EXPECT_FALSE(chats.RepeatWhisper());
    // The player writes to 101 first and then hears 102. The two differ so that the test can tell
    // which of them is remembered as the last.
    chats.OpenWhisper(Member(101), u"Hello");
    Hear(102);
    // Both windows go, so the repeated whisper must open a new one. Partner 102 was in slot 1
    // before; finding him in slot 0 shows that the window is not a leftover.
    for (const int32_t slot : { 0, 1 })
        client.CloseDialog(CFPrivateChatDlg::kId + slot);
    EXPECT_TRUE(chats.RepeatWhisper());
    ASSERT_TRUE(Window(0));
    EXPECT_TRUE(Window(0)->MatchesPartner(Member(102)));
    // With the hero's lives ended the last partner is forgotten, and the call that has just
    // succeeded returns false again.
    Lives::End(LivesFor::Hero);
    EXPECT_FALSE(chats.RepeatWhisper());
}

TEST_F(PrivateChatTest, WhoIsRejectedIsNotHeard)
{
    PrivateChatManager& chats = client.GetPrivateChats();
    chats.AddReject({ .personId = { 101 }, .name = u"Player 101" });
    chats.AddReject({ .personId = { 102 }, .name = u"Player 101" }); // of that name there is one
    Hear(101);
    EXPECT_FALSE(Window(0));
    // The second entry was not accepted because its name was already in the list, so person 102 is
    // not rejected and gets slot 0.
    Hear(102);
    EXPECT_TRUE(Window(0));
    // Name and number are both given. Once the entry has gone 101 is heard again, and he comes
    // into slot 1 because 102 still sits in slot 0.
    chats.RemoveReject(u"Player 101", { 101 });
    Hear(101);
    EXPECT_TRUE(Window(1));
    chats.AddReject({ .personId = { 103 }, .name = u"Player 103", .server = 1 });
    client.SetServerAttributes(kServerSeveralServers);
    EXPECT_TRUE(chats.IsRejected({ 1, { 103 } }));
    EXPECT_FALSE(chats.IsRejected({ 2, { 103 } })) << "somebody else has that number there";
}

TEST_F(PrivateChatTest, AThirdOneTurnsItIntoARoom)
{
    constexpr int32_t room = 5;
    Hear(101);
    // The message names the partner so far and the one who joins. The window of 101 is turned into
    // that of room 5 where it stands, with no second window beside it.
    client.Receive(GAMEMSG_RESPONSE_PRIVATECHATROOM_CHANGEROOMMODE, RoomGrown{ room, Member(101), Member(102) });
    ASSERT_TRUE(Window(0) && Window(0)->MatchesRoom(room));
    EXPECT_EQ(Window(0)->GetMembers().size(), 3u);
    // Three members become four with 103 and three again without 101. The last one, 103, moves to
    // place 1, which 101 had held, so places do not keep the order of arrival.
    client.Receive(GAMEMSG_RESPONSE_PRIVATECHATROOM_ADDMEMBER, RoomMember{ room, Member(103) });
    client.Receive(GAMEMSG_RESPONSE_PRIVATECHATROOM_DELMEMBER, RoomMember{ room, Member(101) });
    const auto& members = Window(0)->GetMembers();
    ASSERT_EQ(members.size(), 3u);
    EXPECT_EQ(members[1].who.NumberThere().value, 103) << "the last one has taken the free place";
    Hear(103, room);
    EXPECT_FALSE(Window(1)) << "he talks in the room";
    // The room shrinks back to a talk between two. The window stays in slot 0 and is found by its
    // partner 102 again.
    client.Receive(GAMEMSG_RESPONSE_PRIVATECHATROOM_DISCHANGEROOMMODE, RoomMember{ room, Member(102) });
    EXPECT_TRUE(Window(0)->MatchesPartner(Member(102)));
}

TEST_F(PrivateChatTest, WhoIsElsewhereIsNotLookedForUnderHisNumberHere)
{
    constexpr int32_t room = 5, makeFriends = 2000, warp = 2002;
    client.SetServerInfo({ .ownServer = 1 });
    Hear(101);
    RoomGrown grown{ room, Member(101), Member(102) };
    // Member() names no server, so 101 counts as being here. 102 is put on server 2 while the
    // player's own is 1, and his number alone could mean somebody else on this one.
    grown.added.who = { 2, { 102 } };
    client.Receive(GAMEMSG_RESPONSE_PRIVATECHATROOM_CHANGEROOMMODE, grown);
    ASSERT_TRUE(Window(0));
    CFPrivateChatPopUpMenuDlg* menu = nullptr;
    // The menu is a child of the chat window and is found by its type. The loop ends at the first
    // match, and menu stays null if there is none.
    for (int32_t i = 0; i < Window(0)->GetChildCount() && !menu; i++)
        menu = dynamic_cast<CFPrivateChatPopUpMenuDlg*>(Window(0)->GetChildDialog(i));
    ASSERT_TRUE(menu);
    // Place 1 is 101 and place 2 is 102. Both can be made friends, but the player can warp only to
    // the one who is on his own server.
    for (const auto& [member, isHere] : { std::pair(1, true), std::pair(2, false) })
    {
        // The member is chosen before the menu is shown, because the state of its buttons depends
        // on him.
        Window(0)->SelectMember(member);
        menu->Show();
        EXPECT_TRUE(menu->FindControl(makeFriends)->GetEnabled());
        EXPECT_EQ(menu->FindControl(warp)->GetEnabled(), isHere);
    }
}

TEST_F(PrivateChatTest, AnInvitationWaitsFolded)
{
    constexpr int32_t folded = 27, leftRoom = 77;
    PrivateChatInvitation invitation{ .partner = Member(101), .level = 12 };
    invitation.greeting = u"Good day";
    client.Receive(GAMEMSG_RESPONSE_SUCCESSCHATCHANNEL, invitation);
    ASSERT_TRUE(Window(0) && Window(0)->MatchesPartner(Member(101)));
    EXPECT_EQ(Window(0)->GetHeight(), folded);
    EXPECT_FALSE(CDUIDialog::IsFocusInEditBox()) << "the player may be doing something else";

    // The player has no window for room 77. Words that come for it are dropped rather than opened
    // as a whisper from 102.
    Hear(102, leftRoom);
    EXPECT_FALSE(Window(1)) << "what was said in a room is no whisper";

    // Unlike the invitation, a channel that has begun opens its window at full height. It takes
    // slot 1, since the words for room 77 used none.
    PrivateChatChannel begun{ .partner = Member(103) };
    client.Receive(GAMEMSG_RESPONSE_MAKESECRETCHATCHANNEL, begun);
    ASSERT_TRUE(Window(1));
    EXPECT_GT(Window(1)->GetHeight(), folded);
}

TEST_F(PrivateChatTest, HisOwnLinesAreOfferedWhereHeTypes)
{
    constexpr size_t slot = 2;
    auto* const chat = client.GetOrOpenDialog<CFChatDlg>();
    ASSERT_TRUE(chat);
    chat->Show();
    chat->OpenInput(true);
    // The test takes whatever control has the focus after OpenInput(true), and the cast makes sure
    // that it is an edit box.
    auto* const input = dynamic_cast<CDUIEditBox*>(CDUIDialog::GetFocusControl());
    ASSERT_TRUE(input);
    // Whether lines are offered is settled anew at each call: a frame runs, FollowTyping() looks
    // at the focus, and only then is the window judged. A window that was never opened counts as
    // not offered.
    const auto isOffered = [&]
    {
        client.Frame();
        CFInfoDlg::FollowTyping();
        const auto* const lines = client.GetDialog<CFInfoDlg>();
        return lines && lines->IsVisible();
    };
    EXPECT_FALSE(isOffered()) << "he has none";

    CChattingMacroTexts::Get().SetText(slot, u"Follow me!");
    ASSERT_TRUE(isOffered());
    const CFInfoDlg& lines = *client.GetDialog<CFInfoDlg>();
    // The position is counted from the window's own corner, so the click hits a line wherever the
    // window has been placed.
    client.Click({ lines.GetX() + 30, lines.GetY() + 12 });
    EXPECT_EQ(std::u16string(input->GetText()), u"Follow me!");
    EXPECT_TRUE(isOffered()) << "the box keeps the focus";
    CDUIDialog::ClearFocus();
    EXPECT_FALSE(isOffered());
    // The texts belong to a shared object that outlives the test. Left there, the line would be
    // found by a later test that expects the player to have none.
    CChattingMacroTexts::Get().SetText(slot, u"");
}
