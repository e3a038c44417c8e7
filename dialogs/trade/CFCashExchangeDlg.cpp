/*
 * Holds three pages behind tab buttons and shows one at a time. OnCreate makes the pages, puts
 * them at the same spot and hands a bag to the selling page. ShowTab changes the state: it sets
 * tab, switches pages, bag and explanation, and sends the request that belongs to the tab. Pages
 * of the market are requested by the buying page, the other two requests go out from here.
 */
#include "dialogs/trade/CFCashExchangeDlg.h"

#include "dialogs/item/CFSolInven.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "dialogs/trade/CashExchangePages.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"

const DialogLayout& CFCashExchangeDlg::Layout() const
{
    using D = CFCashExchangeDlg;
    // The order gives each button its index, which ShowTab takes as a Tab, so it must match that
    // enum.
    static constexpr const char16_t* tabNames[] = { u"Buy", u"Sell", u"KZCOIN" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(13991, u"imagestatic_titleback", kNoMouse),
        Unnamed<CDUIImageStatic>(13992, u"imagestatic_explainback", kNoMouse),
        Unnamed<CDUIStatic>(13985, u"statictext_MainTitle", DT_LEFT),
        Bind<&D::buttons>(13986, u"button_Cashexchange%s", Each{ tabNames }, Click<&D::ShowTab>),
        Bind<&D::place>(13989, u"imagestatic_pos", kNoMouse),
        Bind<&D::explanation>(13990, u"statictext_explain", InterfaceText(5600)),
        Unnamed<CDUIButton>(13993, u"button_help", Click<&D::ShowHelp>),
        On<&D::Hide>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/CashExchange/DLG_CashExchangeDlg.ddf",
        .dialog = u"dialog_CashExchangeDlg",
        .controls = controls,
        .hidden = true,
        .sheet = kNewSheet };
    return layout;
}
REGISTER_DIALOG(CFCashExchangeDlg, CFCashExchangeDlg::kId);

void CFCashExchangeDlg::OnCreate()
{
    // The top is read before SetAnchorPosition and put back after it, so that only x comes from
    // the anchor.
    const int32_t top = GetY(); // as its layout says
    SetAnchorPosition(SC_CENTER_TOP);
    SetPosition(GetX(), top);
    // The order must match Tab, whose values index this array: buying 0, selling 1, coins 2.
    pages = { CreateChild<CFCashExchangeBuyDlg>(), CreateChild<CFCashExchangeSellDlg>(),
        CreateChild<CFCashExchangeKZCoinDlg>() };
    for (CDialogInterface* const page : pages)
        page->SetPosition(place->GetX(), place->GetY());
    auto* const bag = CreateChild<CFSolInven>();
    SellingPage().SetBag(*bag, *CreateChild<CFImageDisableSlot>(), { place->GetX(), place->GetY() });
}

CFCashExchangeSellDlg& CFCashExchangeDlg::SellingPage() const
{
    // The unchecked cast holds because OnCreate puts a CFCashExchangeSellDlg at kSelling; before
    // OnCreate the pointer is null.
    return static_cast<CFCashExchangeSellDlg&>(*pages[kSelling]);
}

void CFCashExchangeDlg::OnInventoryPick() { SellingPage().OnInventoryPick(); }

void CFCashExchangeDlg::Show()
{
    CDialogInterface::Show();
    // Each opening starts with selling, whichever tab was used last.
    ShowTab(kSelling);
}

void CFCashExchangeDlg::Refresh()
{
    for (CDialogInterface* const page : pages)
        page->Refresh();
}

void CFCashExchangeDlg::ShowTab(int32_t newTab)
{
    tab = Tab(newTab);
    SelectButton(buttons, newTab);
    explanation->SetVisible(tab == kSelling);
    for (int32_t i = 0; i < kTabs; i++)
        pages[size_t(i)]->SetVisible(i == newTab);
    // The bag is a child of this dialog and not of the page, so hiding the page is not enough.
    SellingPage().ShowBag(tab == kSelling);
    if (tab == kSelling)
        SellingPage().Begin();
    // Each change of tab sends its request again, even if the page has been shown before.
    if (tab == kBuying)
        RequestPage();
    else if (tab == kSelling)
        Send(GAMEMSG_REQUEST_CASHEXCHANGE_MYORDERINFO, int64_t(0));
    else
        RequestSold();
}

void CFCashExchangeDlg::RequestSold() { Send(GAMEMSG_REQUEST_CASHEXCHANGE_MYSELLLIST, int32_t(1)); }
void CFCashExchangeDlg::RequestPage() { static_cast<CFCashExchangeBuyDlg*>(pages[kBuying])->RequestPage(); }
void CFCashExchangeDlg::ShowHelp() { ShowGameHelper(314); }

void CFCashExchangeDlg::SetPage(int32_t page, int32_t last)
{
    static_cast<CFCashExchangeBuyDlg*>(pages[kBuying])->SetPage(page, last);
}
