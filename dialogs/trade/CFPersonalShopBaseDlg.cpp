/*
 * Frames the sale page, the search page and one bag that both of them use. OnCreate makes the
 * three children and sets them at marker controls; SelectTab then shows one page, hides the other
 * and moves the bag to where the shown page wants it. A pick in the bag goes to the sale page, and
 * only while that page is visible. IsNotTrading is handed to the registration as the condition for
 * opening.
 */
#include "dialogs/trade/CFPersonalShopBaseDlg.h"

#include "dialogs/item/CFSolInven.h"
#include "dialogs/mercenary/CFSolInvenAllDlg.h"
#include "dialogs/trade/CFPersonalShopSearchSellDlg.h"
#include "dialogs/trade/CFPersonalShopSellDlg.h"
#include "dialogs/trade/CFPrivateTradeDlg.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"

const DialogLayout& CFPersonalShopBaseDlg::Layout() const
{
    using D = CFPersonalShopBaseDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::sellTab>(1498, u"button_modesell", Click<&D::ShowSale>),
        Unnamed<CDUIButton>(1499, u"button_modebuy", kHidden),
        Bind<&D::searchTab>(1500, u"button_searchsell", Click<&D::ShowSearch>),
        Unnamed<CDUIButton>(1501, u"button_searchbuy", kHidden),
        Unnamed<CDUIStatic>(1502, u"statictext_title"),
        Unnamed<CDUIStatic>(1503, u"statictext_maintitle", kLineCentre),
        Bind<&D::childPlace>(1504, u"statictext_childpos"),
        Bind<&D::bagPlace>(1505, u"statictext_solinfo"),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/PersonalShop/DLG_PersonalShopBase.ddf",
        .dialog = u"dialog_PersonalShopBase",
        .controls = controls,
        .actionMs = 200,
        .hidden = true,
        .holds = Holds::Talismans };
    return layout;
}

// What lies in a trade cannot be offered to everybody.
bool CFPersonalShopBaseDlg::IsNotTrading()
{
    // Asked again by the sale page just before a shop opens, as a trade may have begun after this
    // window did.
    const bool isTrading = pclClient->GetDialog<CFPrivateTradeDlg>();
    if (isTrading)
        Tell(NotifyText(3682));
    return !isTrading;
}
REGISTER_DIALOG(CFPersonalShopBaseDlg, CFPersonalShopBaseDlg::kId, OpensIf{ CFPersonalShopBaseDlg::IsNotTrading });

void CFPersonalShopBaseDlg::OnCreate()
{
    sale = CreateChild<CFPersonalShopSellDlg>();
    search = CreateChild<CFPersonalShopSearchSellDlg>();
    bag = CreateChild<CFSolInven>();
    // The pages differ in type; without the casts the braced list would have no common element
    // type.
    for (CDialogInterface* const page :
        { static_cast<CDialogInterface*>(sale), static_cast<CDialogInterface*>(search) })
        page->SetPosition(childPlace->GetX(), childPlace->GetY());
    bag->SetEmbedding(true, false);
    bag->SetPosition(bagPlace->GetX(), bagPlace->GetY());
    // Comes last, as it uses both pages and the bag.
    SelectTab(kSell);
}

void CFPersonalShopBaseDlg::Show()
{
    SetVisible(true);
    if (!FindOwnChar())
        return CloseDialog();
    SelectTab(kSell);
}

void CFPersonalShopBaseDlg::SelectTab(int32_t tab)
{
    // ChooseTab gets a position in this array, not a Tab value: kSearch is 2, but its button lies
    // at 1, hence the comparison below.
    CDUIButton* const tabs[] = { sellTab, searchTab };
    ChooseTab(tabs, tab == kSearch);
    sale->SetVisible(tab == kSell);
    search->SetVisible(tab == kSearch);
    const Point place = tab == kSearch ? search->GetBagPlace() : Point{ bagPlace->GetX(), bagPlace->GetY() };
    bag->SetPosition(place.x, place.y);
    // This also repeats the search for the selected name, so coming back to the tab asks for
    // offers anew.
    if (tab == kSearch)
        search->ReloadItemNames();
}

void CFPersonalShopBaseDlg::Action()
{
    bag->Action();
    sale->Action();
}

void CFPersonalShopBaseDlg::OnInventoryPick()
{
    // TakeItem dereferences what the pick finds, so a pick whose item is gone has to stop here.
    if (sale->IsVisible() && bag->GetPicked().IsThere())
        sale->TakeItem(bag->GetPicked());
}

void CFPersonalShopBaseDlg::RefreshItemSlots()
{
    if (auto* const all = pclClient->GetDialog<CFSolInvenAllDlg>())
        all->GetSlots().Refresh();
}

void CFPersonalShopBaseDlg::ShowInventoryPageOf(int32_t slot) { bag->ShowPageOfPosition(slot); }
