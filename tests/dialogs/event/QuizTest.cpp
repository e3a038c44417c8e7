// Who may open a quiz room and go into one, and what the examiner's desk sends.
#include "core/Format.h"
#include "dialogs/event/CFQuizCreateDlg.h"
#include "dialogs/event/CFQuizJoinDlg.h"
#include "dialogs/event/CFQuizSettingDlg.h"
#include "dialogs/event/CFQuizUserListDlg.h"
#include "dialogs/event/CFQuizWaitRoomListDlg.h"
#include "game/char/Lookups.h"
#include "game/community/NGuildManager_Client.h"
#include "game/community/NationTable.h"
#include "game/item/PickedItem.h"
#include "net/GameMsg.h"
#include "tests/dialogs/ItemWindowTest.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIListBox.h"

namespace
{
    // Makes the guild and nation tables along with the client; the guild test fills both before it
    // asks who may go in.
    struct QuizClient : RecordingClient
    {
        QuizClient()
        {
            pclGuildManager = MakeOwned<NGuildManager_Client>();
            pclNationTable = MakeOwned<NationTable>();
        }
    };

    // Installs the layouts one by one instead of writing demo parts. The message box is among them
    // because the prize test closes one after each try.
    struct QuizTest : ItemWindowTest<QuizClient>
    {
        QuizTest()
        {
            client.InstallLayout<CFQuizCreateDlg>();
            client.InstallLayout<CFQuizJoinDlg>();
            client.InstallLayout<CFQuizUserListDlg>();
            client.InstallLayout<CFQuizSettingDlg>();
            client.InstallLayout<CFQuizWaitRoomListDlg>();
            client.InstallLayout<CFMsgBoxDlg>();
        }
        void Write(const char16_t* box, const char16_t* text) { Find<CDUIEditBox>(*window, box)->SetText(text); }
        // Picks the requests of one kind out of all that was sent and copies their bodies, so
        // other messages don't disturb the counts and the result no longer hangs on the client's
        // list.
        template <class T>
        std::vector<T> Sent() const
        {
            std::vector<T> found;
            for (const cltMsg& msg : client.sent)
                if (msg.GetType() == T::kType)
                    found.push_back(*msg.Body<T>());
            return found;
        }
    };
}

TEST_F(QuizTest, ARoomTakesTwoToAThousand)
{
    // Both ends, 2 and 1000, are allowed and their neighbours are not. The long number does not
    // fit into 32 bits and must be refused, not cut down to something that looks valid; an empty
    // box is refused as well.
    const struct
    {
        const char16_t* count;
        uint16_t sent; // 0: refused
    } cases[] = { { u"1", 0 }, { u"2", 2 }, { u"1000", 1000 }, { u"1001", 0 }, { u"99999999999", 0 }, { u"", 0 } };
    for (const auto& c : cases)
    {
        // Each round begins with a fresh window. The counts below are for one round: 1000 expects
        // a single request although 2 was accepted before it, so the list of sent messages has to
        // start empty again.
        client.CloseDialog(CFQuizCreateDlg::kId);
        client.Frame();
        Open(CFQuizCreateDlg::kId);
        // Slot 17 holds the potions, which is why the request names kPotion as the item that opens
        // the room.
        dynamic_cast<CFQuizCreateDlg&>(*window).OpenWithItem(PickedItem::Told(17));
        Write(u"editbox_QuizInput", u"Old tales");
        Write(u"editbox_PersonNumInput", c.count);
        Click(u"button_createroom");
        const auto requests = Sent<CreateQuizRoomRequest>();
        // This stops the test when the count is wrong, so the first request is read only where
        // there is one.
        ASSERT_EQ(requests.size(), c.sent ? 1 : 0) << c.sent;
        if (c.sent)
        {
            EXPECT_EQ(requests[0].max, c.sent);
            EXPECT_EQ(requests[0].title, u"Old tales");
            EXPECT_EQ(requests[0].unique, SmallModel::kPotion);
        }
    }
}

TEST_F(QuizTest, SomeRoomsAreForOneGuild)
{
    constexpr int32_t guild = 12, nation = 5;
    client.GetNationTable().GetOwn().id = { nation };
    // The limit is a guild or a nation, depending on whom the room is for. With guild 12 and
    // nation 5, a room for guild 12 lets him in only while he has a guild; guild 13 and nation 0
    // turn him away.
    const struct
    {
        bool hasGuild;
        QuizRoomFor whom;
        int32_t limit;
        bool joins;
    } cases[] = { { false, QuizRoomFor::Everybody, 0, true }, { false, QuizRoomFor::OwnGuild, guild, false },
        { true, QuizRoomFor::OwnGuild, guild, true }, { true, QuizRoomFor::OwnGuild, guild + 1, false },
        { true, QuizRoomFor::SameAffiliation, nation, true }, { true, QuizRoomFor::SameAffiliation, 0, false } };
    for (const auto& c : cases)
    {
        GuildRecord record;
        record.id = { guild };
        // Without a guild the manager is given null, not a unit with an empty record.
        client.GetGuildManager().SetMyGuildInfo(c.hasGuild ? std::make_unique<NGuildUnit>(record) : nullptr);
        client.CloseDialog(CFQuizWaitRoomListDlg::kId);
        client.Frame();
        Open(CFQuizWaitRoomListDlg::kId);
        // One of nine places is taken, so the room is never full and a refusal can come only from
        // whom it is for.
        client.Receive(GAMEMSG_RESPONSE_UPDATEALLQUIZROOMLIST,
            QuizRoom{ .entrants = 1, .max = 9, .whom = c.whom, .room = 7, .limit = c.limit, .openRooms = 1 });
        Find<CDUIListBox>(*window, u"listbox_waitroomlist")->SetSelectedIndex(0);
        Click(u"button_JoinRoom");
        // The answer is given in the refused rounds too, and even then no request may follow.
        client.AnswerQuestion(true);
        const auto requests = Sent<JoinQuizRoomRequest>();
        ASSERT_EQ(requests.size(), c.joins ? 1 : 0) << int32_t(c.whom) << " " << c.limit;
        if (c.joins)
        {
            EXPECT_EQ(requests[0].room, 7);
        }
    }
}

TEST_F(QuizTest, EachAnswerIsPaidOnce)
{
    // The server's answer to the examiner opens the desk by itself, so the test fetches the window
    // and doesn't open it.
    client.Receive(GAMEMSG_RESPONSE_CREATEQUIZROOM_EXAMINER, QuizRoomEntered{ .room = 4, .timeLimit = 60'000 });
    window = client.GetDialog(CFQuizSettingDlg::kId);
    ASSERT_TRUE(window);
    client.SetDialogVisible(CFQuizJoinDlg::kId, false); // it would lie over the desk
    client.Frame(700);
    const auto answer = [&](std::u16string_view player, std::u16string_view text)
    {
        QuizAnswer given;
        given.player = player;
        given.answer = text;
        client.Receive(GAMEMSG_RESPONSE_SENDANSWER, given);
    };
    // Mira answers twice. Her second answer replaces the first in row 0, so there are two rows for
    // three messages.
    answer(u"Mira", u"hens");
    answer(u"Elin", u"bread");
    answer(u"Mira", u"Bread"); // thought better of it
    auto* const list = Find<CDUIListBox>(*window, u"listbox_joinlist");
    ASSERT_EQ(list->GetCount(), 2);
    EXPECT_EQ(std::u16string_view(list->GetItemText(0, 1)), u"Bread");

    // With 15,000 in his purse, 9999 is too little and 15,001 more than he has. 12,345 goes out,
    // with its comma understood. 10000 comes after it, for an answer that has been paid, and sends
    // nothing.
    FindOwnPerson()->SetMoney(15'000);
    list->SetSelectedIndex(0);
    for (const char16_t* prize : { u"9999", u"15,001", u"12,345", u"10000" })
    {
        Write(u"editbox_repay_input", prize);
        Click(u"button_answer");
        // A message box left open could catch the next round's click, so it is closed after each
        // try.
        client.CloseDialog(CFMsgBoxDlg::kId);
        client.Frame();
    }
    const auto prizes = Sent<QuizPrizeRequest>();
    ASSERT_EQ(prizes.size(), 1) << "too little, too much, and then one";
    EXPECT_EQ(prizes[0].prize, 12'345);
    EXPECT_EQ(prizes[0].player, u"Mira");
}
