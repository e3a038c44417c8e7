// What a window asks about, and what it sends for it, is the thing that the player picked.
#include "dialogs/battlefield/CFBattleFieldRaidRewardDlg.h"
#include "dialogs/housing/CFHouseChangeSolResultInfoDlg.h"
#include "dialogs/item/CFBootyLottoDlg.h"
#include "dialogs/item/CFMassBoxOpenResultDlg.h"
#include "dialogs/item/CelebrationDlg.h"
#include "dialogs/mercenary/CFCharInfoDlg.h"
#include "dialogs/notice/CFMsgBoxDlg.h"
#include "dialogs/trade/TradeOrder.h"
#include "game/PlayerNews.h"
#include "game/char/PickedMember.h"
#include "game/char/cltStoredSolInfo.h"
#include "game/item/PickedItem.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/Login.h"
#include "net/records/OneTimePassword.h"
#include "present/cltItemRequestQueue.h"
#include "tests/dialogs/ItemWindowTest.h"
#include "ui/CDUIButton.h"
#include "ui/LateAnswer.h"
#include "ui/Pager.h"
#include "ui/RequestPause.h"

namespace
{
    using enum SmallModel::ItemNumber;

    struct PlaceRequest
    {
        static constexpr uint16_t kType = GAMEMSG_REQUEST_SOLPOSCHECKBOX;
        BagPlace32 place;
    };

    // A window made for the tests. Its methods count their runs, so a press that a sleeping button
    // swallowed shows as a number that did not rise.
    class Shop : public CDialogInterface
    {
    public:
        using CDialogInterface::AskToSend;
        void Pay()
        {
            paid++;
            TradeOrderQueue().Push({ .code = TradeOrder::kBuy }); // it waits for its turn
        }
        // Sends nothing itself: Pay runs when the player says yes, and its order then belongs to
        // the button that asked.
        void AskToPay()
        {
            asked++;
            Ask({}, u"Pay?", [this] { Pay(); });
        }
        void Search()
        {
            searched++;
            RequestPause::Sent(GAMEMSG_REQUEST_SEARCHPERSONALSHOPITEM);
        }
        // Notes the page and reports a request, but turns nothing: the pager changes its page when
        // Arrived is called.
        void AskForPage(int32_t page)
        {
            wanted = page;
            RequestPause::Sent(GAMEMSG_REQUEST_TGAMEMSG); // which brings other things, too
        }

        CDUIButton *pay, *ask;
        ServedPager pager;
        int32_t paid = 0, asked = 0, searched = 0, wanted = -1;

        const DialogLayout& Layout() const override
        {
            using D = Shop;
            static constexpr ControlBinding controls[] = {
                Bind<&D::pay>(20, u"button_pay", Click<&D::Pay>),
                PageButton<&D::pager, +1, &D::AskForPage>(21, u"button_next"),
                Bind<&D::ask>(22, u"button_ask", Click<&D::AskToPay>),
                Unnamed<CDUIButton>(23, u"button_search", Click<&D::Search>),
                Unnamed<CDUIButton>(24, u"button_leave", Click<&D::CloseDialog>),
            };
            static constexpr DialogLayout layout = {
                .file = u"shop.ddf", .dialog = u"dialog_shop", .controls = controls, .until = Moment::Elsewhere
            };
            return layout;
        }
    };
    static constexpr WindowId kShop{ 91 }; // a number that no window has
    REGISTER_DIALOG(Shop, kShop);

    struct AskingTest : testing::Test
    {
        AskingTest()
        {
            // Layouts come before OpenDialog, which fails without them and would leave shop null.
            client.InstallLayout<Shop>();
            client.InstallLayout<CFMsgBoxDlg>();
            client.OpenDialog(kShop);
            shop = dynamic_cast<Shop*>(client.GetDialog(kShop));
        }
        void Press(int32_t control)
        {
            const CDUIControl* const button = shop->FindControl(control);
            // The button's place is relative to the window, so both are added; 2 more lead inside
            // its edge.
            client.Click({ shop->GetX() + button->GetX() + 2, shop->GetY() + button->GetY() + 2 });
        }
        bool IsAsking() { return client.GetDialog<CFMsgBoxDlg>() && client.GetDialog<CFMsgBoxDlg>()->IsVisible(); }

        RecordingClient client;
        SmallModel model{ client };
        Shop* shop = nullptr;
    };
}

TEST_F(AskingTest, APickedThingIsFoundWhereItWasMoved)
{
    const PickedItem picked = PickedItem::Told(15);
    EXPECT_FALSE(PickedItem::Told(60)) << "nothing lies there";

    std::swap(model.Slot(15), model.Slot(40)); // sorted
    EXPECT_EQ(picked.GetSlot(), 40);
    // Kind alone would lead back to slot 15; the serial 999 shows that this is another sword. With
    // slot 40 emptied the picked one is gone, and the one in 15 does not take its place.
    model.Put(15, kSword); // another one of the kind comes to the old place
    model.Slot(15).serial = 999;
    EXPECT_EQ(picked.GetSlot(), 40);
    model.Slot(40).Init();
    EXPECT_FALSE(picked.Find());
    EXPECT_EQ(picked.GetSlot(), -1);
}

TEST_F(AskingTest, AnyStackOfTheSameWillDo)
{
    // Serial 0 makes the potions interchangeable, so any stack of the same sort with enough in it
    // can stand in for the picked one.
    model.Slot(17).serial = 0;
    const PickedItem potions = PickedItem::Told(17).Take(5);
    model.Put(30, kPotion, 4);
    model.Put(31, kPotion, 9);
    model.Put(32, kPotion, 9);
    for (const int32_t slot : { 30, 31, 32 })
        model.Slot(slot).serial = 0;
    model.Slot(31).variant = 2;
    EXPECT_FALSE(potions.Take(13).IsThere()) << "there are twelve";
    model.Put(17, kOre, 5); // they were drunk, and booty lies there
    EXPECT_EQ(potions.GetSlot(), 32) << "30 are too few, 31 another sort";
    // The amount taken, not the 9 that lie in the stack.
    EXPECT_EQ(potions.GetEntry().item.count, 5);
    model.Slot(32).count = 4;
    EXPECT_FALSE(potions.IsThere());
}

TEST_F(AskingTest, APickedMemberIsNoPlace)
{
    cltPersonInfoChild& person = *client.GetPersonInfoManager().GetPersonInfo(kOwnSlot);
    const PickedMember picked = PickedMember::InSquad(1);
    EXPECT_TRUE(picked.IsInPlace());
    EXPECT_FALSE(PickedMember::InSquad(5));
    person.GetSol(1)->SetKind(3);
    EXPECT_FALSE(picked.IsInPlace());
}

TEST_F(AskingTest, WhoWaitsInAHallIsKnownByWhatHeCan)
{
    const auto stored = [&](int32_t place) -> cltStoredSolInfo&
    { return *client.GetPersonInfoManager().GetTableEntry(kOwnSlot, place); };
    for (const int32_t place : { 3, 4 })
    {
        stored(place).SetKind(2);
        // Levels 13 and 14: with the same kind, the level is what tells the two apart. After the
        // swap the picked one is in place 4, and once his level is 50 nobody matches.
        stored(place).SetLevel(int16_t(10 + place));
    }
    const PickedMember picked = PickedMember::At(PickedMember::Hall, 3);
    std::swap(stored(3), stored(4));
    EXPECT_EQ(picked.GetPlace(), 4);
    stored(4).SetLevel(50);
    EXPECT_EQ(picked.GetPlace(), -1);
}

TEST_F(AskingTest, YesSendsThePlaceOfThatMoment)
{
    // The lambda gets the place when yes is said, not when the question is put. The potions move
    // from 17 to 40 in between, so 40 must be sent.
    shop->AskToSend({}, u"Sell it?", PickedItem::Told(17), [](BagPlace sold) { return PlaceRequest{ sold }; });
    client.Frame(300);
    std::swap(model.Slot(17), model.Slot(40));
    client.Frame(300);
    ASSERT_TRUE(IsAsking());
    client.GetDialog<CFMsgBoxDlg>()->GetQuestion().Answer(true);
    ASSERT_EQ(client.sent.size(), 1U);
    EXPECT_EQ(client.sent[0].Body<PlaceRequest>()->place, 40);
}

TEST_F(AskingTest, YesWaitsForThingsOnTheirWay)
{
    client.Frame(); // starts the clock
    // First round: the exchange of 15 and 17 is carried out while yes is waiting, so the sale goes
    // out with 15. Second: nothing comes, and after 4,000 the sale goes out with 17, where the
    // potions still lie.
    for (const bool isAnswered : { true, false })
    {
        SCOPED_TRACE(isAnswered);
        client.GetItemRequests().Push({ .kind = ItemRequest::kExchange,
            .from = ItemLocation::Make(0, 0, 15, 0),
            .to = ItemLocation::Make(0, 0, 17, 0),
            .item = model.Slot(15) });
        client.ItemOperation();
        // Drops what the exchange may have sent, so that the count below holds the sale alone.
        client.sent.clear();
        shop->AskToSend({}, u"Sell it?", PickedItem::Told(17), [](BagPlace sold) { return PlaceRequest{ sold }; });
        client.Frame();
        client.AnswerQuestion(true);
        EXPECT_TRUE(client.sent.empty()) << "another thing may lie there by now";
        if (isAnswered)
            std::swap(model.Slot(15), model.Slot(17));
        client.Frame(isAnswered ? 300 : 4'000);
        ASSERT_EQ(client.sent.size(), 1U);
        EXPECT_EQ(client.sent[0].Body<PlaceRequest>()->place, isAnswered ? 15 : 17);
        EXPECT_FALSE(IsAsking());
        model.Put(15, kSword);
        model.Put(17, kPotion, 12);
    }
}

TEST_F(AskingTest, AQuestionGoesWithWhatItIsAbout)
{
    shop->AskToSend({}, u"Sell it?", PickedItem::Told(17), [](BagPlace sold) { return PlaceRequest{ sold }; });
    client.Frame(300);
    EXPECT_TRUE(IsAsking());
    // Nothing is left to sell, so the question has to vanish without an answer.
    model.Slot(17).Init();
    client.Frame(300);
    EXPECT_FALSE(IsAsking());
}

TEST_F(AskingTest, AButtonSleepsFromItsRequestToTheAnswer)
{
    Press(20);
    Press(20);
    EXPECT_EQ(shop->paid, 1) << "a double click pays once";
    // The answer alone does not wake the button; kLeast has to pass as well, or the second half of
    // a double click would pay again.
    client.Receive(GAMEMSG_RESPONSE_BUYNPC, {});
    Press(20);
    EXPECT_EQ(shop->paid, 1) << "an answer at once does not invite the second click";
    client.Frame(RequestPause::kLeast);
    Press(20);
    EXPECT_EQ(shop->paid, 2);

    // What is heard after a press, how long is waited, and whether the button is awake then; heard
    // 0 means that no message comes.
    const struct
    {
        const char* what;
        uint16_t heard;
        uint32_t passed;
        bool isAwake;
    } cases[] = {
        { "people talk meanwhile", GAMEMSG_RESPONSE_CHATMSG, RequestPause::kLeast, false },
        { "it is refused", GAMEMSG_RESPONSE_SERVERRTN, RequestPause::kLeast, true },
        { "nothing comes at all", 0, RequestPause::kMost, true },
    };
    for (const auto& c : cases)
    {
        // Lets the sleep from the case before run out, so that the press finds the button awake.
        client.Frame(RequestPause::kMost);
        Press(20);
        if (c.heard)
            client.Receive(c.heard, {});
        client.Frame(c.passed);
        EXPECT_EQ(shop->pay->GetEnabled(), c.isAwake) << c.what;
    }
    Press(20);
    shop->Hide();
    shop->Show();
    EXPECT_TRUE(shop->pay->GetEnabled()) << "the window was opened anew";
}

TEST_F(AskingTest, ANoticeAnswersNoPassword)
{
    const auto button = std::make_shared<RequestPause>();
    // While this object lives, a request that is sent belongs to the button.
    const RequestPause::Order order(button);
    RequestPause::Sent(OneTimePassword::kType);
    RequestPause::Heard(kFrontNotice);
    EXPECT_TRUE(button->AwaitsAnswer());
    // The request's number plus one counts as its answer; the notice before it left the button
    // waiting.
    RequestPause::Heard(OneTimePassword::kType + 1);
    EXPECT_FALSE(button->AwaitsAnswer());
}

TEST_F(AskingTest, TheAnswerToAQuestionHoldsTheButtonThatAsked)
{
    // Two buttons lead to Pay. The one that was pressed has to sleep, although the order is sent
    // later out of the answer, and the other stays awake.
    Press(22);
    client.Frame();
    EXPECT_TRUE(shop->ask->GetEnabled()) << "nothing was sent yet";
    client.AnswerQuestion(true);
    EXPECT_EQ(shop->paid, 1);
    EXPECT_FALSE(shop->ask->GetEnabled());
    EXPECT_TRUE(shop->pay->GetEnabled());
}

TEST_F(AskingTest, ALateAnswerDoesNotOpenItsWindow)
{
    // The message object lives while the dialog is opened, which marks the opening as the result
    // of that answer.
    const auto answerOpens = [&]
    {
        const LateAnswer::Message answer(GAMEMSG_RESPONSE_POSTOFFICE_GETRECORD);
        return client.OpenDialog(kShop);
    };
    client.Frame();
    // The order matters: asked first, closed by the player second, so the answer is too late. That
    // uses the request up, and the next answer may open the window. Asked after the closing, as at
    // the end, the answer is wanted.
    LateAnswer::OnSent(GAMEMSG_REQUEST_POSTOFFICE_GETRECORD); // a renewal
    shop->SendEvent(EVENT_DUI_BUTTON_CLICKED, true, shop->FindControl(24));
    client.Frame();
    EXPECT_FALSE(client.GetDialog(kShop));
    EXPECT_FALSE(answerOpens()) << "the player has closed it meanwhile";
    EXPECT_TRUE(answerOpens()) << "it comes unasked";
    client.CloseDialog(kShop);
    LateAnswer::OnSent(GAMEMSG_REQUEST_POSTOFFICE_GETRECORD); // by the menu
    EXPECT_TRUE(answerOpens());
}

TEST_F(AskingTest, WhoIsCalledAwayDoesNotFindHimselfInTheShop)
{
    client.CloseDialog(kShop);
    client.Frame();
    LateAnswer::OnSent(GAMEMSG_REQUEST_POSTOFFICE_GETRECORD);
    // Being called away counts like closing the window, even though it was not open: a request
    // sent before it may not open the shop.
    client.Dialogs().EndOf(Moment::Fight);
    {
        const LateAnswer::Message answer(GAMEMSG_RESPONSE_POSTOFFICE_GETRECORD);
        EXPECT_FALSE(client.OpenDialog(kShop));
    }
    LateAnswer::OnSent(GAMEMSG_REQUEST_POSTOFFICE_GETRECORD); // afterwards he asks again
    const LateAnswer::Message answer(GAMEMSG_RESPONSE_POSTOFFICE_GETRECORD);
    EXPECT_TRUE(client.OpenDialog(kShop));
}

TEST_F(AskingTest, AQuestionIsNeverLate)
{
    LateAnswer::OnSent(GAMEMSG_REQUEST_COMBAT_OBSERVER);
    // Both questions use the same box, so closing one while a request is under way must not keep
    // the question that its answer brings from opening.
    AskPlayer(Words(u"Party"), u"Join them?", [] {});
    client.Frame(300);
    ASSERT_TRUE(IsAsking());
    client.AnswerQuestion(false);
    client.Frame(300);
    ASSERT_FALSE(IsAsking());
    const LateAnswer::Message answer(GAMEMSG_RESPONSE_COMBAT_OBSERVER);
    AskPlayer(Words(u"Arena"), u"Watch them?", [] {});
    EXPECT_TRUE(IsAsking()) << "it is another one than he has closed";
}

TEST_F(AskingTest, WhoClicksOnAndOnAgreesToNothingUnread)
{
    int32_t agreed = 0;
    // The news is shown first and the question waits behind it; the first yes below merely closes
    // the news.
    ShowBox(Words(u"News"), u"The fair begins.");
    AskPlayer(Words(u"Arena"), u"Watch them?", [&] { agreed++; });
    client.Frame();
    client.AnswerQuestion(true);
    client.Frame();
    ASSERT_TRUE(IsAsking()) << "the next one stands there";
    const auto clickAgain = [&]
    {
        // A quick further click arrives as a double click message, so this is how a player who
        // clicks on and on is heard.
        client.Send({ .id = platform::WM_LBUTTONDBLCLK, .repeated = true });
        client.Send({ .id = platform::WM_LBUTTONUP });
        return agreed;
    };
    const CDUIControl* const yes = client.GetDialog<CFMsgBoxDlg>()->FindControl(10);
    client.mouse = { client.GetDialog<CFMsgBoxDlg>()->GetX() + yes->GetX() + 2,
        client.GetDialog<CFMsgBoxDlg>()->GetY() + yes->GetY() + 2 };
    EXPECT_EQ(clickAgain(), 0);
    client.Frame(1'000);
    EXPECT_EQ(clickAgain(), 1) << "by now he has seen it";
}

TEST_F(AskingTest, AResultAndTheNextPersonAreNeverLate)
{
    client.InstallLayout<FTalismanCelebrateMsg>();
    client.InstallLayout<CFHouseChangeSolResultInfoDlg>();
    client.InstallLayout<CFBootyLottoDlg>();
    client.InstallLayout<CFCharInfoDlg>();
    client.InstallLayout<CFMassBoxOpenResultDlg>();
    // Windows that show a result or a person. The closed one and the one the answer brings are
    // different things, so the rule that holds back the shop must not hold for them.
    const struct
    {
        WindowId result;
        uint16_t request, answer;
    } cases[] = {
        { FTalismanCelebrateMsg::kId, GAMEMSG_REQUEST_PERSON_TALISMAN_ENCHANT,
            GAMEMSG_RESPONSE_PERSON_TALISMAN_ENCHANT },
        { CFHouseChangeSolResultInfoDlg::kId, GAMEMSG_REQUEST_HOUSING_CHANGEHOUSINGSOL,
            GAMEMSG_RERESPONSE_HOUSING_CHANGEHOUSINGSOL },
        { CFBootyLottoDlg::kId, GAMEMSG_REQUEST_GETONEWARITEM, GAMEMSG_RESPONSE_GETONEWARITEM },
        { CFMassBoxOpenResultDlg::kId, GAMEMSG_REQUEST_MASSBOXOPEN, GAMEMSG_RESPONSE_MASSBOXOPEN },
        { CFCharInfoDlg::kId, GAMEMSG_REQUEST_PERSONPRIVATEINFO, GAMEMSG_RESPONSE_PERSONPRIVATEINFO },
    };
    for (const auto& c : cases)
    {
        ASSERT_TRUE(client.OpenDialog(c.result)) << c.answer;
        LateAnswer::OnSent(c.request); // he tries once more
        {
            // Marks the closing as the player's own doing, as in a click; the block ends it before
            // the answer comes.
            const LateAnswer::Click click;
            client.CloseDialog(c.result);
        }
        client.Frame();
        ASSERT_FALSE(client.GetDialog(c.result)) << c.answer;
        const LateAnswer::Message answer(c.answer);
        EXPECT_TRUE(client.OpenDialog(c.result)) << c.answer << ": it is another one than he has closed";
    }
}

TEST_F(AskingTest, WhoHasThrownForOnePrizeIsOfferedTheNext)
{
    client.InstallLayout<CFBattleFieldRaidRewardDlg>();
    ShowDialog(CFBattleFieldRaidRewardDlg::kId);
    auto* const prizes = client.GetDialog<CFBattleFieldRaidRewardDlg>();
    ASSERT_TRUE(prizes);
    LateAnswer::OnSent(GAMEMSG_REQUEST_BF_RAIDREWARD);
    {
        const LateAnswer::Click click;
        // Hidden and not closed, so the pointer stays good and the same window must show again.
        prizes->Hide();
    }
    const LateAnswer::Message next(GAMEMSG_RESPONSE_BF_RAIDREWARD);
    ShowDialog(CFBattleFieldRaidRewardDlg::kId);
    EXPECT_TRUE(prizes->IsVisible());
}

TEST_F(AskingTest, ASearchMayBeRepeatedAtOnce)
{
    // Unlike the button that pays, this one has to stay awake after its request.
    Press(23);
    Press(23);
    EXPECT_EQ(shop->searched, 2);
}

TEST_F(AskingTest, APageChangesWithItsAnswer)
{
    // Page 0 of 3. A press asks for page 1, but 0 stays until 1 arrives; on page 2, the last, a
    // press asks for nothing.
    EXPECT_TRUE(shop->pager.Arrived(0, 3));
    Press(21);
    EXPECT_EQ(shop->wanted, 1);
    EXPECT_EQ(shop->pager.GetPage(), 0);
    EXPECT_TRUE(shop->pager.Arrived(1, 3));
    Press(21);
    EXPECT_EQ(shop->wanted, 2) << "who looks for something turns the pages quickly";
    EXPECT_TRUE(shop->pager.Arrived(2, 3));
    shop->wanted = -1;
    Press(21);
    EXPECT_EQ(shop->wanted, -1) << "there is no page behind the last one";
}

TEST_F(AskingTest, BehindTheLastPageTheLastOneIsAskedFor)
{
    shop->pager.Ask(4);
    // 4 pages are numbered 0 to 3, so page 4 is gone and the pager asks for 3 by itself.
    EXPECT_FALSE(shop->pager.Arrived(4, 4)) << "its only row has gone";
    EXPECT_EQ(shop->wanted, 3);
    EXPECT_TRUE(shop->pager.Arrived(3, 4));
    shop->pager.Ask(2);
    EXPECT_FALSE(shop->pager.Arrived(2, 0)) << "all have gone";
    EXPECT_EQ(shop->wanted, 0);
    // Page 0 has been asked for already, so another empty answer is taken as it is instead of
    // asking again without end.
    EXPECT_TRUE(shop->pager.Arrived(7, 0)) << "no server is asked twice";
    EXPECT_EQ(shop->pager.GetPage(), 0);
}

TEST_F(AskingTest, AnAnswerForAnotherListIsDropped)
{
    enum List
    {
        kOffers,
        kOwn,
    };
    shop->pager.Ask(0, kOffers);
    EXPECT_TRUE(shop->pager.Arrived(0, 9, kOffers));
    shop->pager.Ask(0, kOwn);
    // The list asked for last is kOwn, so an answer for kOffers is dropped, and until kOwn arrives
    // the button asks for nothing: wanted stays at the 0 of the Ask above.
    EXPECT_FALSE(shop->pager.Arrived(1, 9, kOffers));
    Press(21);
    EXPECT_EQ(shop->wanted, 0) << "nobody turns pages that are not there yet";
    EXPECT_TRUE(shop->pager.Arrived(0, 2, kOwn));
    Press(21);
    EXPECT_EQ(shop->wanted, 1);
}
