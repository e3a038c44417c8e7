/*
 * Checks the store of received letters, the window for writing them and the person preset as
 * receiver. Lists from the server go into the store whether or not a window is open. Writing runs
 * from the preset or the typed name through a question to the request that is sent. A preset lasts
 * until the post office closes, and it depends on which server the receiver lives on.
 */
#include "net/records/PostOffice.h"

#include "dialogs/community/CFAniEmoticonDlg.h"
#include "dialogs/community/CFPostOfficeBaseDlg.h"
#include "dialogs/community/CFPostOfficeSendDlg.h"
#include "game/community/cltPostOfficeStore.h"
#include "net/GameMsg.h"
#include "tests/dialogs/ItemWindowTest.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIEditBox.h"

#include <gtest/gtest.h>

TEST(PostOffice, TakesTheEmoticonsAlongWhenItCloses)
{
    UiClient client;
    const SmallModel model(client);
    constexpr std::string_view layouts[] = { "Layouts" };
    ASSERT_TRUE(WriteDemoParts(layouts));
    auto* const office = client.GetOrOpenDialog<CFPostOfficeBaseDlg>();
    ASSERT_TRUE(office);
    auto* const letter = dynamic_cast<CFPostOfficeSendDlg*>(office->GetChildDialog(CFPostOfficeBaseDlg::kSend));
    ASSERT_TRUE(letter);
    // The emoticons are opened for the letter, a child of the office, so closing the office has to
    // reach them through that child.
    CFAniEmoticonDlg::Toggle(*letter);
    ASSERT_TRUE(client.GetDialog(CFAniEmoticonDlg::kId));
    client.CloseDialog(CFPostOfficeBaseDlg::kId);
    client.Frame();
    EXPECT_FALSE(client.GetDialog(CFAniEmoticonDlg::kId));
}

using PostOfficeTest = ItemWindowTest<>;

TEST_F(PostOfficeTest, ANewLetterComesToThoseThatLieThere)
{
    // The body of the list message with room for two letters, so receive may be given two ids at
    // most.
    struct List
    {
        uint16_t count = 0;
        int16_t box = 0;
        uint8_t unused[4] = {};
        PostLetter letters[2];
    };
    const auto receive = [&](std::initializer_list<int32_t> ids)
    {
        List list{ .count = uint16_t(ids.size()) };
        for (size_t i = 0; i < ids.size(); i++)
        {
            // An initializer_list has no index operator, hence the way through begin().
            list.letters[i].id = ids.begin()[i];
            list.letters[i].sender = u"Ann";
            list.letters[i].message = u"*Fair today*"; // no reference to a text
            list.letters[i].kind = u'$';               // the list adds something to her name
        }
        client.Receive(GAMEMSG_RESPONSE_POSTOFFICE_RECVLIST, list);
    };
    const auto lies = [&](int32_t id) { return client.GetPostOffice().FindPostLetter(id, 0) != nullptr; };
    // A list of several letters replaces what is stored, while a single one is added to it. So 3
    // joins 1 and 2, then the list of 2 and 3 drops 1, and an empty list at the end clears the
    // rest.
    receive({ 1, 2 });
    receive({ 3 }); // alone
    EXPECT_TRUE(lies(1) && lies(2) && lies(3));
    receive({ 2, 3 }); // the whole list
    EXPECT_TRUE(!lies(1) && lies(2) && lies(3));
    EXPECT_EQ(std::u16string(client.GetPostOffice().FindPostLetter(2, 0)->sender), u"Ann") << "so she can be answered";
    EXPECT_EQ(std::u16string(client.GetPostOffice().FindPostLetter(2, 0)->message), u"*Fair today*");
    // No window is open, so the removal below has to work on the store by itself.
    ASSERT_FALSE(client.GetDialog(CFPostOfficeBaseDlg::kId));
    client.Receive(GAMEMSG_RESPONSE_LIST_DELITEM, { 10, 0, 0, 0, 2, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0 }); // taken
    EXPECT_TRUE(!lies(2) && lies(3));
    receive({});
    EXPECT_FALSE(lies(3));
}

TEST_F(PostOfficeTest, TheLetterGoesToWhomThePlayerWasAskedAbout)
{
    constexpr std::string_view layouts[] = { "Layouts" };
    ASSERT_TRUE(WriteDemoParts(layouts));
    client.GetCharManager().GetChar(kOwnSlot)->SetWillPeriod(0); // he is rested, and may write to anybody
    Open(CFPostOfficeBaseDlg::kId);
    // From here on Click and Find work on the page for writing, a child of the office window.
    window = dynamic_cast<CDialogInterface*>(window->GetChildDialog(CFPostOfficeBaseDlg::kSend));
    Find<CDUIEditBox>(*window, u"editbox_charname")->SetText(u"Ann");
    Click(u"button_sendpost");
    // Chosen while the question about Ann is still open. The answer must send the letter to her,
    // not to whatever the form says by then.
    Find<CDUIComboBox>(*window, u"combobox_mode")->SelectItem(0); // the guild
    client.AnswerQuestion(true);
    // Searched by type, since other messages may have gone out before it.
    const auto sent = std::ranges::find(client.sent, PostSendRequest::kType, &cltMsg::GetType);
    ASSERT_NE(sent, client.sent.end());
    EXPECT_EQ(std::u16string(sent->Body<PostSendRequest>()->name), u"Ann");
}

TEST_F(PostOfficeTest, AnAnswerGoesToTheServerOfWhoHasWritten)
{
    constexpr std::string_view layouts[] = { "Layouts" };
    ASSERT_TRUE(WriteDemoParts(layouts));
    client.SetServerAttributes(kServerSeveralServers);
    Open(CFPostOfficeBaseDlg::kId);
    auto* const servers = Find<CDUIComboBox>(*window, u"combobox_mode_server");
    ASSERT_TRUE(servers);
    // The name stays the same and just the server changes, so the second round fails if an equal
    // name is taken for nothing new.
    for (const int32_t server : { 3, 2 }) // everywhere lives an Ann
    {
        OpenPostOfficeSendTo(u"Ann", server);
        client.Frame(100);
        ASSERT_TRUE(servers->GetSelectedItem());
        EXPECT_EQ(servers->GetSelectedItem()->data, server);
    }
}

TEST_F(PostOfficeTest, NobodyGetsWhatIsForHisNamesakeElsewhere)
{
    constexpr int32_t own = 1, other = 2;
    const struct
    {
        int32_t server;
        uint32_t attributes;
        const char16_t* writesTo;
    } cases[] = { { 0, 0, u"Ann" }, { own, 0, u"Ann" }, { other, 0, u"" }, { other, kServerSeveralServers, u"Ann" } };
    for (const auto& c : cases)
    {
        client.SetServerInfo({ .ownServer = own, .attributes = c.attributes });
        OpenPostOfficeSendTo(u"Ann", c.server);
        EXPECT_EQ(client.GetPostOffice().GetPreset().name, c.writesTo) << c.server;
    }
}

TEST_F(PostOfficeTest, ForgetsWhomALetterWasForHoweverItCloses)
{
    constexpr std::string_view layouts[] = { "Layouts" };
    ASSERT_TRUE(WriteDemoParts(layouts));
    Open(CFPostOfficeBaseDlg::kId);
    OpenPostOfficeSendTo(u"Ann", kHomeNotTold);
    EXPECT_EQ(client.GetPostOffice().GetPreset().name, u"Ann");
    // Closed from outside, without a button of the window itself, so the forgetting has to be tied
    // to the closing.
    client.CloseDialog(CFPostOfficeBaseDlg::kId); // as the menu does
    EXPECT_EQ(client.GetPostOffice().GetPreset().name, u"") << "else the next one, for Bob, passes for a slip";
}
