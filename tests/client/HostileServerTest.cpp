// What a server could do to the player: each test is the attack.
#include "dialogs/community/CFClassMateListDlg.h"
#include "dialogs/mercenary/CFSolHallDlg.h"
#include "dialogs/pvp/CFGfApplyDlg.h"
#include "game/char/cltPersonInfoManager.h"
#include "game/char/cltStoredSolInfo.h"
#include "game/common/cltUrlManager.h"
#include "net/GameMsg.h"
#include "net/ITZRecvBuffer.h"
#include "net/records/GuildFight.h"
#include "net/records/SolHall.h"
#include "platform/WebPage.h"
#include "tests/dialogs/SmallModel.h"
#include "tests/ui/UiClient.h"
#include "ui/MsgBoxInfo.h"

#include <gtest/gtest.h>

#include <array>
#include <cstring>

namespace
{
    // A client with one link in its address list. The file has to be installed before LoadData
    // reads it, and the %s in the address is the place for a key.
    struct ClientWithLinks : UiClient
    {
        ClientWithLinks()
        {
            folder.InstallWide(LanguagePath(u"UrlList.ndt"),
                u"//\r\n<data>\r\nkey\taddress\tflag\r\nMain\thttps://example.org/?key=%s\t0\r\n<end>\r\n");
            pclUrlManager = MakeOwned<cltUrlManager>();
            GetUrlManager().LoadData();
        }
    };

    // The client is declared before the model because the model is built from it, and members are
    // constructed in the order of declaration.
    struct ServerAttack : testing::Test
    {
        ClientWithLinks client;
        SmallModel model{ client };
    };
}

TEST_F(ServerAttack, CannotHoldThePictureUp)
{
    ITZRecvBuffer ring(0, FrameMode::Total16);
    const cltMsg msg(GAMEMSG_RESPONSE_UPDATE_EVENTALARM);
    constexpr size_t sent = 1000;
    for (size_t i = 0; i < sent; i++)
    {
        // The frame is copied into the ring's free space first; Append then counts those bytes as
        // received.
        std::memcpy(ring.GetWriteSpace().data(), msg.GetBytes().data(), msg.GetSize());
        ASSERT_TRUE(ring.Append(msg.GetSize()));
    }
    size_t handled = 0;
    client.onMessage = [&](const cltMsg&)
    {
        handled++;
        // The test clock moves only by this step, so the time spent in one TakeMessages call grows
        // with each message handled. That lets the call stop early, after fewer than 20 of the
        // 1000.
        client.clock.Advance(1); // each takes its time
        return true;
    };
    client.TakeMessages(ring);
    EXPECT_GT(handled, 0u);
    EXPECT_LT(handled, 20u);
    // What one call leaves behind must stay in the ring for the next, so in the end all 1000 have
    // been handled and none is lost.
    while (ring.CountFrames())
        client.TakeMessages(ring);
    EXPECT_EQ(handled, sent);
}

TEST_F(ServerAttack, CannotEndTheGameWithAKindThatNobodyKnows)
{
    client.InstallLayout<CFSolHallDlg>();
    HallPageNews page{ .page = 1 };
    // Only the place with the unknown kind is dropped. The second place, with kind 2, is still
    // taken over, so one bad entry does not cost the whole page.
    page.places[0].kind = 30'000;
    page.places[1].kind = 2;
    client.Receive(GAMEMSG_RESPONSE_TGAMEMSG, page);
    ASSERT_TRUE(client.GetDialog<CFSolHallDlg>());
    client.Frame();
    EXPECT_FALSE(client.GetPersonInfoManager().GetTableEntry(kOwnSlot, 0)->IsUsed());
    EXPECT_TRUE(client.GetPersonInfoManager().GetTableEntry(kOwnSlot, 1)->IsUsed());
}

TEST_F(ServerAttack, OpensNoPageWithoutAClick)
{
    const platform::RecordedWebPages pages;
    client.InstallLayout<CFMsgBoxDlg>();
    // Laid out like the message body: the page's number, then a text field of fixed size.
    struct
    {
        int32_t page = 1;
        TextField<256> key{ u"key" };
    } offer;
    // A hundred offers may lead to a question but not to a page. One yes then opens exactly one
    // page, so the repeated offers do not add up.
    for (int32_t i = 0; i < 100; i++)
        client.Receive(GAMEMSG_RESPONSE_BRIDGEKEY, offer);
    client.Frame();
    EXPECT_TRUE(pages.opened.empty());
    ASSERT_TRUE(client.GetDialog<CFMsgBoxDlg>() && client.GetDialog<CFMsgBoxDlg>()->IsVisible());
    client.AnswerQuestion(true);
    EXPECT_EQ(pages.opened.size(), 1u);
}

TEST_F(ServerAttack, ShowsNoBoxesThatStopTheGame)
{
    // Starting the client may already have shown prompts, so only the difference counts.
    const size_t before = client.prompts.Shown().size();
    for (uint16_t type = 60'000; type < 60'020; type++)
        client.HandleFrontServerMsg(FrontMsg(type));
    for (int16_t value = 100; value < 120; value++)
    {
        client.Receive(GAMEMSG_RESPONSE_SECRETCHATRESULT, { uint8_t(value), 1 });
        client.Receive(GAMEMSG_RESPONSE_NOTIFY, { uint8_t(value), 100, 0, 0 });
    }
    EXPECT_EQ(client.prompts.Shown().size(), before);
}

TEST_F(ServerAttack, CannotFillTheDayWithQuestions)
{
    client.InstallLayout<CFMsgBoxDlg>();
    for (int32_t i = 0; i < 1000; i++)
    {
        MsgBoxInfo question;
        // The number makes each text different, so a limit on the questions cannot come from
        // merging equal ones.
        question.Set(nullptr, u"Again", Format(u"%d", i).c_str(), MsgBoxInfo::kOk, 0);
        client.ShowMsgBox(question);
    }
    int32_t answered = 0;
    client.Frame();
    // Each answer needs a frame before the next question can appear. More than one answer shows
    // that questions queue up, and fewer than 50 for 1000 sent shows that the queue is bounded.
    // The 100 only keeps the loop from running on if it is not.
    for (; client.GetDialog<CFMsgBoxDlg>() && client.GetDialog<CFMsgBoxDlg>()->IsVisible() && answered < 100;
         answered++)
    {
        client.AnswerQuestion(true);
        client.Frame();
    }
    EXPECT_GT(answered, 1);
    EXPECT_LT(answered, 50);
}

TEST_F(ServerAttack, SendsNamesThatFillTheirField)
{
    client.InstallLayout<CFClassMateListDlg>();
    client.GetPersonInfoManager().GetPersonInfo(kOwnSlot)->SetPersonValue(1);
    client.OpenDialog(CFClassMateListDlg::kId);
    struct
    {
        int32_t personId = 5;
        // All 24 units are letters, so a reader that looks for a zero would run on into the level
        // behind the name. The reader has to stop at the width of the field.
        std::array<char16_t, 24> name = { u'a', u'b', u'c', u'd', u'e', u'f', u'g', u'h', u'i', u'j', u'k', u'l', u'm',
            u'n', u'o', u'p', u'q', u'r', u's', u't', u'u', u'v', u'w', u'x' }; // without a zero
        int32_t level = 3;
    } mate;
    CFClassMateListDlg* const dialog = client.GetDialog<CFClassMateListDlg>();
    ASSERT_TRUE(dialog);
    client.Receive(GAMEMSG_RESPONSE_CLASSMATEINFO, mate);
    client.Frame();
    // The name is looked for among the texts drawn in the frame. All 24 letters must be there,
    // neither cut by one to make room for a zero nor followed by stray characters.
    std::u16string shown;
    for (const auto& call : client.canvas.Calls())
        if (call.text.starts_with(u"abcd"))
            shown = call.text;
    EXPECT_EQ(shown, u"abcdefghijklmnopqrstuvwx");
}

TEST_F(ServerAttack, SendsTimesBeyondAllBounds)
{
    client.InstallLayout<CFGfApplyDlg>();
    client.OpenDialog(CFGfApplyDlg::kId);
    // INT32_MIN is the edge of the range: subtracting more time from it or negating it would
    // overflow an int32_t. The two long frames let the dialog go on working with the value.
    client.Receive(GAMEMSG_RESPONSE_GFSTATUS, GuildFightStatus{ .status = 1, .milliseconds = INT32_MIN });
    client.Frame(2000);
    client.Frame(2000);
    EXPECT_TRUE(client.GetDialog<CFGfApplyDlg>());
}
