/*
 * Shows another player's shop and prepares a purchase there or a sale to him. LoadShop takes over
 * a copy of the shop record, refills the list and lets SelectWare bring the details and the button
 * in line with the selected row. GetSlot turns that row back into a valid slot or -1, and the
 * handlers build on it. In a selling shop the selected ware is displayed; in a buying one it is
 * the item picked in the player's own bag, which must match the ware. Agree passes the deal on to
 * AskToBuy or AskToSell.
 */
#include "dialogs/trade/CFPersonalShopDlg.h"

#include "dialogs/item/CFSolInven.h"
#include "dialogs/trade/ItemChoice.h"
#include "dialogs/trade/ShopDeal.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/DialogPlaces.h"
#include "ui/ItemFillers.h"
#include "ui/ListColumns.h"
#include "ui/ListRefill.h"

const DialogLayout& CFPersonalShopDlg::Layout() const
{
    using D = CFPersonalShopDlg;
    static constexpr ListColumn columns[] = { { 150, kLineLeft, texts::Item }, { 120, kLineLeft, texts::Price },
        { 72, kLineLeft, InterfaceText(57) } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(1386, u"statictext_title"),
        Bind<&D::itemName>(1387, u"statictext_itemname", kLineLeft),
        Unnamed<CDUIStatic>(1388, u"statictext_itemnametext", kLineRight),
        Unnamed<CDUIButton>(1389, u"button_price", Click<&D::ShowPrice>),
        Bind<&D::agree>(1390, u"button_agree", kDisabled, Click<&D::Agree>),
        Bind<&D::banner>(1391, u"editbox_banner"),
        Bind<&D::count>(1393, u"editbox_itemnum", kDigits, Change<&D::ChangeCount>),
        Unnamed<CDUIStatic>(1394, u"statictext_itemnum", kLineRight),
        Bind<&D::wares>(
            1395, u"listbox_shopitem", Columns(columns), HeaderColour{ 0xFFD7B0EC }, kBar275, Change<&D::SelectWare>),
        Bind<&D::bagPlace>(1397, u"statictext_solinfo"),
        Bind<&D::icon>(1398, u"listview_buyitem"),
        Unnamed<CDUIButton>(1400, u"button_close", Click<&D::CloseDialog>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/PersonalShop/DLG_PersonalShop.ddf",
        .dialog = u"dialog_PersonalShop",
        .controls = controls,
        .actionMs = 200,
        .hidden = true,
        .until = Moment::Map };
    return layout;
}
REGISTER_DIALOG(CFPersonalShopDlg, CFPersonalShopDlg::kId, 44);

void CFPersonalShopDlg::OnCreate()
{
    constexpr int32_t maxDigits = 5;
    ScalePosition(*this);
    count->SetMaxLength(maxDigits);
    bag = CreateChild<CFSolInven>();
    bag->SetEmbedding(true, false);
    bag->SetPosition(bagPlace->GetX(), bagPlace->GetY());
}

void CFPersonalShopDlg::Visit(CharId newKeeper, const PersonalShopInfo& newShop)
{
    // Set before LoadShop shows the window, so that IsVisiting already answers for the new keeper.
    keeper = newKeeper;
    LoadShop(newShop);
}

void CFPersonalShopDlg::LoadShop(const PersonalShopInfo& newShop)
{
    // Leaves before the record is copied, so shop still holds the previous goods after such a
    // close.
    if (newShop.mode != PersonalShopInfo::Buys && newShop.mode != PersonalShopInfo::Sells)
        return CloseDialog();
    // Must be compared before shop is overwritten. News of the same shop keeps the selection and
    // the typed amount; another owner resets them, and the emptied shown makes his first selected
    // ware count as new.
    if (newShop.owner != shop.owner)
    {
        wares->ClearSelection();
        shown = {};
        itemName->ClearText();
        count->ClearText();
        icon->RemoveAllItems();
    }
    shop = newShop;
    char16_t text[256];
    banner->SetText(shop.MakeBannerText(text) ? text : u"");
    agree->SetText(InterfaceText(shop.mode == PersonalShopInfo::Sells ? 135 : 159).Get());
    FillList();
    // Needed even if the selection did not move: the ware in that slot may have been sold or
    // replaced.
    SelectWare();
    Show();
}

void CFPersonalShopDlg::FillList()
{
    const ListRefill refill(*wares);
    for (int32_t slot = 0; slot < PersonalShopInfo::kGoods; slot++)
    {
        if (!shop.IsSlotValid(slot))
            shop.ClearSlot(slot);
        else if (const std::u16string name = FullName(shop.goods[slot]); !name.empty())
        {
            CDUIListBoxItem row;
            // The row carries its slot, because empty slots get no row: goods in slots 0 and 3
            // become rows 0 and 1.
            row.SetColumnTextAndValue(0, name, slot);
            SetMoney(row, 1, shop.prices[slot], texts::GoldUnit.Get());
            row.SetColumnText(2, Format(u"%d", shop.goods[slot].count));
            wares->AddItem(row);
        }
    }
}

int32_t CFPersonalShopDlg::GetSlot() const
{
    const CDUIListBoxItem* const row = wares->GetSelectedItem();
    const int32_t slot = row ? int32_t(row->columns[0].userValue) : -1;
    // Checked against the present record, so callers may use a result that is not negative as an
    // index into goods and prices.
    return shop.IsSlotValid(slot) ? slot : -1;
}

void CFPersonalShopDlg::ShowItem(const cltItem& item)
{
    const std::u16string name = FullName(item);
    if (name.empty())
        return;
    itemName->SetText(name);
    SetEditNumber(count, item.count);
    SetItemInfoToListView(icon, &item);
}

// In a selling shop std::exchange stores the present ware and yields the one before; only a
// difference rewrites the details. The test for slot >= 0 comes after it, so a lost selection is
// remembered as well, and choosing the same ware again then fills the fields afresh.
void CFPersonalShopDlg::SelectWare()
{
    const int32_t slot = GetSlot();
    const cltItem* const own = bag->GetPicked().Find();
    // Others buy here, too: what the player types stays while he looks at the same ware.
    if (const Shown now = slot >= 0 ? Shown{ slot, shop.goods[slot].unique, shop.goods[slot].serial } : Shown();
        shop.mode == PersonalShopInfo::Sells && std::exchange(shown, now) != now && slot >= 0)
        ShowItem(shop.goods[slot]);
    // A buying shop needs two choices, a ware in the list and a matching item in the bag, so this
    // runs after a change of either.
    const bool isWanted = slot >= 0 && own && shop.goods[slot].IsSameItem(own, false, false);
    agree->SetEnabled(slot >= 0 && (shop.mode == PersonalShopInfo::Sells || isWanted));
}

void CFPersonalShopDlg::OnInventoryPick()
{
    if (const cltItem* const own = shop.mode == PersonalShopInfo::Buys ? bag->GetPicked().Find() : nullptr)
    {
        // Shows the player's own item with its own count; SelectWare does not display anything in
        // a buying shop, it just sets the button there.
        ShowItem(*own);
        SelectWare();
    }
}

void CFPersonalShopDlg::ChangeCount() { icon->SetItemCount(0, GetControlNumber(count)); }

void CFPersonalShopDlg::Agree()
{
    const int32_t slot = GetSlot(), amount = GetControlNumber(count);
    if (slot < 0 || amount < 1)
        return;
    const ShopWare ware{ shop.owner, slot, shop.goods[slot], shop.prices[slot] };
    if (shop.mode == PersonalShopInfo::Sells)
        return AskToBuy(*this, ware, amount);
    // Looked up again at the click, as the item may have been used up or become fewer since the
    // button was enabled. With 10 in the bag an amount of 10 goes on, 11 does nothing.
    const cltItem* const own = bag->GetPicked().Find();
    if (own && own->unique == ware.item.unique && amount <= own->count)
        AskToSell(*this, ware, amount, bag->GetPicked());
}

void CFPersonalShopDlg::ShowPrice()
{
    if (const int32_t slot = GetSlot(); slot >= 0)
    {
        // A copy, so that setting the plain grade for the price query leaves the shop's record as
        // it is.
        cltItem plain = shop.goods[slot];
        plain.grade = cltItem::kPlainGrade;
        ShowMarketPrice(plain, GetX() + GetWidth(), GetY());
    }
}

void CFPersonalShopDlg::Action() { bag->Action(); }
