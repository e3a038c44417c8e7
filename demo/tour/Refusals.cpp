// The server says no, or nothing at all, where the player could not know it: he reads why, keeps what he has, and can
// go on.
#include "core/WindowIds.h"
#include "demo/server/Bag.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "dialogs/trade/CFNPCSellDlg.h"
#include "dialogs/trade/CFTradeNpcSellDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "present/cltTextMotion.h"

using namespace demo;

static constexpr uint32_t kPatience = 8'000; // until a button lives again, whatever the server does

// Any line of moving text counts as a reason; the words themselves are not compared, only seen in
// the picture.
static bool ReadsWhy() { return pclClient->GetTextMotion().GetLineCount() > 0; }

static Script BuyWithoutMoney()
{
    static constexpr WindowId shop = CFNPCSellDlg::kId;
    // A reference, not a copy: the money read through it after the refusal is what the client
    // holds by then.
    const cltPersonInfoChild& person = *FindOwnPerson();
    co_await TalkTo(u"Greta", shop);
    co_await Wait(800);
    const int64_t money = person.GetMoney();
    ClickControl(shop, u"imagestatic_iteminfo0");
    co_await Wait(200);
    ClickControl(shop, u"button_buy");
    co_await Agree();
    // First the reason has to appear, then the money is compared, so the check can't pass merely
    // because no answer has come yet.
    co_await Until("why nothing was sold", ReadsWhy, 5'000);
    SavePicture("shop");
    Expect(person.GetMoney() == money, "he keeps his money");
    // The button may rest after a purchase; it has to be offered again within the limit, though
    // nothing was sold.
    co_await Until(
        "that he can try again", [=] { return IsOffered(shop, u"button_buy"); }, kPatience);
    PressEscape();
    co_await Wait(1000);
}

static Script PayInWithoutMoney()
{
    const cltPersonInfoChild& person = *FindOwnPerson();
    co_await GoToBank();
    // The bank gives its reason in the same box as its greeting, so the greeting is kept and any
    // other text counts as the answer.
    const std::u16string greeting = TextOf(kBankWindow, u"editbox_explain");
    const int64_t saved = person.GetBankMoney();
    ClickControl(kBankWindow, u"editbox_deposit");
    Type("500");
    ClickControl(kBankWindow, u"button_input");
    co_await Until(
        "why the bank took nothing", [=] { return TextOf(kBankWindow, u"editbox_explain") != greeting; }, 5'000);
    SavePicture("bank");
    Expect(person.GetBankMoney() == saved, "the account is as it was");
    co_await Until(
        "that he can try again", [=] { return IsOffered(kBankWindow, u"button_input"); }, kPatience);
    CloseWindow(kBankWindow);
}

static Script SellWhatIsGone()
{
    static constexpr WindowId trader = CFTradeNpcSellDlg::kId;
    constexpr int32_t sword = 102;
    // Takes the sword out of the server's bag before the trader is visited, so that the hero
    // offers a thing the server no longer has.
    AskServer([](GamePeer& player) { TakeOut(player.bag, sword, 1); });
    co_await TalkTo(u"Corvin", trader);
    co_await Wait(800);
    // Aims 30 inside the corner of the bag, at its first place, where the sword is expected to be
    // shown still.
    const Rect bag = PlaceOf(trader, u"statictext_inven");
    ClickAt({ bag.left + 30, bag.top + 30 });
    co_await Wait(600);
    ClickControl(trader, u"button_sell");
    co_await Agree();
    co_await Wait(500);
    SavePicture("trader");
    // No reason is asked for here: it is enough that the button lives again, so one lost sale does
    // not block the next.
    co_await Until(
        "that he can sell something else", [=] { return IsOffered(trader, u"button_sell"); }, kPatience);
    PressEscape();
}

SCRIPT(refusals)
{
    co_await GoToVillage();
    co_await Wait(2000);
    // This comes first, for the shop and the bank both refuse because of it.
    AskServer([](GamePeer& player) { player.money = 0; }); // and does not tell
    co_await BuyWithoutMoney();
    co_await PayInWithoutMoney();
    co_await SellWhatIsGone();
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
