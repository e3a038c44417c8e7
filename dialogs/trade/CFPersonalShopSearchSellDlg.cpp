/*
 * Searches the open shops for one kind of item and lets the player buy from the offers. The kind
 * selected in the names box drives it: SearchSelected sends the query and shows the item's icon at
 * once. The answer arrives separately in SetResult, which keeps the usable offers in wares, sorted
 * by price, and redraws the list. Rows refer to wares by index, and GetSelected turns the selected
 * row back into the offer that ShowRow, ShowTotal and Buy work with.
 */
#include "dialogs/trade/CFPersonalShopSearchSellDlg.h"

#include "core/SumWithin.h"
#include "dialogs/trade/ShopDeal.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/PersonalShopInfo.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/ItemFillers.h"
#include "ui/ListColumns.h"
#include "ui/ListRefill.h"

#include <algorithm>
#include <cstring>

// Defined here and not in the header, where ShopWare is just a declared name: the vector of them
// needs the complete type to destroy its elements.
CFPersonalShopSearchSellDlg::CFPersonalShopSearchSellDlg() = default;
CFPersonalShopSearchSellDlg::~CFPersonalShopSearchSellDlg() = default;

const DialogLayout& CFPersonalShopSearchSellDlg::Layout() const
{
    using D = CFPersonalShopSearchSellDlg;
    static constexpr ListColumn columns[] = { { 150, kLineCentre, texts::Item }, { 120, kLineCentre, texts::Price },
        { 40, kLineCentre, texts::Count } };
    static constexpr ControlBinding controls[] = {
        Bind<&D::bagPlace>(1443, u"statictext_solinfo"),
        Unnamed<CDUIStatic>(1444, u"statictext_searchsell_detail1", kNoMouse),
        Unnamed<CDUIImageStatic>(1445, u"image_ShopSearchSell_Detail2", kNoMouse),
        Unnamed<CDUIImageStatic>(1446, u"imagestatic_searchsell_detail3", kNoMouse),
        Unnamed<CDUIImageStatic>(1447, u"image_ShopSearchSell_ItemGB", kNoMouse),
        Unnamed<CDUIImageStatic>(1448, u"imagestatic_listBack", kNoMouse),
        Unnamed<CDUIStatic>(1449, u"statictext_title"),
        Unnamed<CDUIStatic>(1450, u"statictext_itemname"),
        Unnamed<CDUIStatic>(1452, u"statictext_text1"),
        Unnamed<CDUIStatic>(1453, u"statictext_text2"),
        Unnamed<CDUIStatic>(1455, u"statictext_pricetext"),
        Unnamed<CDUIStatic>(1456, u"statictext_totalprice"),
        Unnamed<CDUIStatic>(1457, u"statictext_counttext"),
        Unnamed<CDUIStatic>(1458, u"statictext_gold%d", Numbers{ 1, 2 }),
        Unnamed<CDUIStatic>(1460, u"statictext_numtext"),
        Unnamed<CDUIButton>(1461, u"button_search", Click<&D::FindByName>),
        Bind<&D::agree>(1462, u"button_agree", InterfaceText(135), kDisabled, Click<&D::Buy>),
        Bind<&D::explanation>(1464, u"editbox_explain"),
        Bind<&D::count>(1465, u"editbox_itemnum", kDigits, Change<&D::ShowTotal>),
        Bind<&D::search>(1466, u"editbox_itemsearch", Enter<&D::FindByName>),
        Bind<&D::price>(1467, u"editbox_price"),
        Bind<&D::total>(1468, u"editbox_totalprice"),
        Bind<&D::list>(1469, u"listbox_shopitem", Columns(columns), HeaderColour{ 0xFF3DBCF2 }, kBar275,
            Change<&D::ShowRow>, DoubleClick<&D::ShowRow>),
        Bind<&D::icon>(1470, u"listview_selectitem"),
        Bind<&D::classes>(1471, u"combobox_itemtype", Change<&D::ReloadItemNames>),
        Bind<&D::names>(1472, u"combobox_itemname", Change<&D::SearchSelected>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/PersonalShop/DLG_PersonalShopSearchSell.ddf",
        .dialog = u"dialog_ShopsearchSell",
        .controls = controls,
        .hidden = true,
        .sheet = kNewSheet };
    return layout;
}

Point CFPersonalShopSearchSellDlg::GetBagPlace() const
{
    // The bag is a child of the frame, while the marker is placed within this page, so the page's
    // offset in the frame is added. With the frame at x 100, the page at 110 and the marker at 300
    // the result is 10 + 300 = 310.
    return { GetX() - GetParent()->GetX() + bagPlace->GetX(), GetY() - GetParent()->GetY() + bagPlace->GetY() };
}

void CFPersonalShopSearchSellDlg::OnCreate() { FillItemClasses(*classes); }

// --- What is looked for ----------------------------------------------------------------------------------------------

void CFPersonalShopSearchSellDlg::ReloadItemNames()
{
    // Without a chosen class the names stay as they are, but the search below still runs for the
    // selected one.
    if (const CDUIComboBoxItem* const chosen = classes->GetSelectedItem())
        FillItemNames(*names, ItemClass(chosen->data), ItemScope::Stalls);
    SearchSelected();
}

void CFPersonalShopSearchSellDlg::FindByName()
{
    explanation->ClearText();
    FindItemsByName(search->GetText(), *classes, *names);
}

void CFPersonalShopSearchSellDlg::SearchByItem(int32_t unique, int32_t variant)
{
    const cltItemInfo* const info = FindItemInfo({ unique, variant });
    if (!info)
        return;
    search->SetText(info->GetName());
    // This refills the names box, so the selection below has to come after it.
    if (FindItemsByName(info->GetName(), *classes, *names) < 1)
        return Tell(NotifyText(3744));
    // A name need not belong to one kind alone, so the exact one is selected by unique and variant
    // together.
    names->SelectItem(names->FindItemOf(ItemKind{ unique, variant }.ToValue()));
}

void CFPersonalShopSearchSellDlg::SearchSelected()
{
    const ItemKind kind = GetChosenKind(*names);
    // With no kind chosen no query goes out, and the offers found before stay in the list.
    if (kind.unique < 1)
        return;
    SendSearch(PersonalShopInfo::Sells, kind.unique, kind.variant);
    cltItem item;
    item.SetNew(kind.unique);
    // SetNew is given just the unique number, so the variant has to be filled in separately.
    item.variant = int16_t(kind.variant);
    SetItemInfoToListView(icon, &item);
}

void CFPersonalShopSearchSellDlg::SendSearch(int32_t mode, int32_t unique, int32_t variant)
{
    // Drops a request for a kind other than the one selected in the names box, so the list is not
    // asked to show offers that do not fit the choice.
    if (mode == PersonalShopInfo::Sells && unique > 0 && GetChosenKind(*names) == ItemKind{ unique, variant })
        Send(ShopSearch{ mode, unique, variant });
}

// --- What was found --------------------------------------------------------------------------------------------------

void CFPersonalShopSearchSellDlg::SetResult(const ShopSearchResult& result)
{
    // Emptied before anything is checked: an answer without offers, or for another mode, clears
    // the list too.
    wares.clear();
    // The count merely tells whether there is anything; the loop looks at every row, and unfilled
    // ones drop out by the checks on their values.
    const bool isFound = result.mode == PersonalShopInfo::Sells && result.count > 0;
    for (int32_t row = 0; isFound && row < ShopSearchResult::kRows; row++)
    {
        ShopWare ware{ result.owners[row], result.slots[row], {}, result.prices[row] };
        // The item comes as raw bytes in the layout of cltItem, so the record and the class have
        // to agree.
        std::memcpy(static_cast<void*>(&ware.item), result.items[row].bytes, sizeof ware.item);
        // The slot must lie below kGoods also because DrawResult packs owner and slot into one
        // number.
        if (ware.owner > 0 && ware.item.unique > 0 && ware.item.count > 0 && ware.price > 0 &&
            ware.slot < PersonalShopInfo::kGoods)
            wares.push_back(ware);
    }
    // Stable, so equal prices keep the order of the answer: 500, 300, 500 becomes 300, then the
    // first 500, then the second.
    std::ranges::stable_sort(wares, {}, &ShopWare::price);
    DrawResult();
}

void CFPersonalShopSearchSellDlg::DrawResult()
{
    {
        // Lives in a block of its own, so that the refill has ended before count and selection are
        // read below.
        const ListRefill refill(*list);
        for (size_t i = 0; i < wares.size(); i++)
        {
            const std::u16string name = FullName(wares[i].item);
            if (name.empty())
                continue;
            CDUIListBoxItem row;
            // One number for each pair of owner and slot: if kGoods were 5, owner 7 and slot 3
            // would give 7 * 5 + 3 = 38. The owner is widened first, as the product might not fit
            // into 32 bits.
            row.SetColumnTextAndValue(0, name, int64_t(wares[i].owner) * PersonalShopInfo::kGoods + wares[i].slot);
            SetMoney(row, 1, wares[i].price, texts::GoldUnit.Get());
            row.SetColumnText(2, Format(u"%d", wares[i].item.count));
            // The row's own position will not do as an index into wares, since goods without a
            // name are skipped above.
            row.SetUserValue(2, int64_t(i));
            list->AddItem(row);
        }
    }
    // The first row is the cheapest; a selection that survived the refill is left alone.
    if (list->GetCount() > 0 && list->GetSelectedIndex() < 0)
        list->SetSelectedIndex(0);
    // Called for an empty list as well, to clear the fields and disable the button.
    ShowRow();
}

const ShopWare* CFPersonalShopSearchSellDlg::GetSelected() const
{
    const CDUIListBoxItem* const row = list->GetSelectedItem();
    // A negative value turns into a huge size_t and fails the comparison, as does an index left
    // from a longer result.
    return row && size_t(row->columns[2].userValue) < wares.size() ? &wares[size_t(row->columns[2].userValue)]
                                                                   : nullptr;
}

void CFPersonalShopSearchSellDlg::ShowRow()
{
    const ShopWare* const ware = GetSelected();
    // Fields are emptied first, so that nothing of the previous offer remains when none is
    // selected.
    agree->SetEnabled(ware);
    explanation->ClearText();
    price->ClearText();
    total->ClearText();
    count->ClearText();
    cltItem wanted; // when nobody offers it
    wanted.SetNew(GetChosenKind(*names).unique);
    wanted.variant = int16_t(GetChosenKind(*names).variant);
    // Without an offer the explanation still describes the kind that was looked for; with neither,
    // the text stays empty.
    const cltItem& shown = ware ? ware->item : wanted;
    char16_t text[1024] = {};
    if (shown.unique > 0)
        pclLogic->GetItemManager().MakeItemExplanation(&shown, text, std::size(text), 0, 0);
    explanation->SetText(text);
    if (!ware)
        return;
    SetItemInfoToListView(icon, &ware->item);
    SetMoney(price, ware->price);
    // Starts with the whole stock of the offer, and before ShowTotal, which reads this field.
    SetEditNumber(count, ware->item.count);
    ShowTotal();
}

void CFPersonalShopSearchSellDlg::ShowTotal()
{
    if (const ShopWare* const ware = GetSelected())
        SetMoney(total, ProductWithin(ware->price, LimitNumber(count, ware->item.count)));
}

void CFPersonalShopSearchSellDlg::Buy()
{
    // Takes the amount from the field at the moment of the click; without a selected offer nothing
    // happens.
    if (const ShopWare* const ware = GetSelected())
        AskToBuy(*this, *ware, GetControlNumber(count));
}
