/*
 * Decides which items a list may offer, fills the boxes of classes and names from that, and
 * describes, counts and prices single items. IsClassOffered is the common gate: FillItemClasses
 * asks it directly, and names pass it within IsOffered. AddItems is the one loop behind both the
 * list of a class and the search by name, which differ in their filter. Each name carries its
 * ItemKind as a number, from which GetChosenKind restores the kind.
 */
#include "dialogs/trade/ItemChoice.h"

#include "core/Case.h"
#include "dialogs/town/CFMarketPriceInfoDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/cltLimitManager.h"
#include "game/item/PriceRecord.h"
#include "game/item/cltCashExchangeClient.h"
#include "game/item/cltPItemInfo.h"
#include "game/starstone/cltStarStoneManager.h"
#include "ui/CDUIComboBox.h"
#include "ui/ControlFillers.h"

#include <algorithm>
#include <vector>

bool IsClassOffered(const cltItemTypeInfo& type, ItemTypeFlag without)
{
    constexpr struct
    {
        ItemClass itemClass;
        int32_t systemLimit;
    } limited[] = { { ItemClass::Knuckle, 23 }, { ItemClass::Whip, 24 } };
    // These two classes are offered only while their system limits aren't switched off, whatever
    // flags the type has.
    for (const auto& each : limited)
        if (type.GetClass() == each.itemClass && IsSwitchedOff(each.systemLimit))
            return false;
    return !type.HasFlag(without) &&
           (type.GetClass() != ItemClass::StarStone || pclClient->GetStarStoneManager().IsActive());
}

void FillItemClasses(CDUIComboBox& classes, ItemTypeFlag without)
{
    classes.RemoveAllItems();
    for (int32_t i = 0; i < cltItemManagerCommon::kClasses; i++)
        if (const cltItemTypeInfo* const type = pclLogic->GetItemManager().GetItemType(ItemClass(i));
            type && IsClassOffered(*type, without))
            classes.AddTextItem(type->GetName(), i);
    SortComboBoxItems(&classes);
}

// The class must pass first, even for the scope All. The cash exchange then goes by its own list,
// while the remaining scopes need the Collection flag and one further reason.
static bool IsOffered(const cltItemInfo& info, ItemScope scope)
{
    const cltItemManagerClient& items = pclLogic->GetItemManager();
    const int32_t unique = info.GetUnique();
    const cltItemTypeInfo* const type = items.GetItemType(info.GetClass());
    if (unique <= 0 || !type || !IsClassOffered(*type, cltItemTypeInfo::Hidden))
        return false;
    if (scope == ItemScope::All)
        return true;
    if (scope == ItemScope::CashExchange)
        return pclClient->GetCashExchange().IsTradeable(unique);
    // A market price is no reason for stalls: a thing priced at 500 that is neither Tradeable nor
    // accepted by the seal list is offered in the other scopes that get here, but not in a stall.
    const PriceRecord* const price =
        scope == ItemScope::Stalls ? nullptr : items.GetMarketPrice({ unique, info.GetVariant() });
    return info.HasFlag(cltItemInfo::Collection) &&
           ((price && price->price > 0) || info.HasFlag(cltItemInfo::Tradeable) || items.GetSealList().Accepts(unique));
}

template <class Filter>
static void AddItems(CDUIComboBox& names, ItemScope scope, const Filter& isWanted)
{
    names.RemoveAllItems();
    // Slots count from one, and empty ones are skipped. The names are added in slot order; a
    // caller that wants them by name has to sort them.
    for (int32_t slot = 1; slot < cltItemManagerCommon::kSlots; slot++)
        if (const cltItemInfo* const info = pclLogic->GetItemManager().GetItemInfoAt(slot);
            info && IsOffered(*info, scope) && isWanted(*info))
            names.AddTextItem(info->GetName(), ItemKind{ info->GetUnique(), info->GetVariant() }.ToValue());
}

void FillItemNames(CDUIComboBox& names, ItemClass itemClass, ItemScope scope)
{
    AddItems(names, scope,
        [&](const cltItemInfo& info) { return info.GetClass() == itemClass && info.HasFlag(cltItemInfo::Collection); });
}

// Star stones have a mark of their own for it.
static bool IsFoundByName(const cltItemInfo& info)
{
    // Whatever isn't a star stone passes at once. A stone needs both an active manager and its
    // flag.
    const cltStarStoneManager& stones = pclClient->GetStarStoneManager();
    StarStoneRecord record;
    return !stones.GetStarStoneData(info.GetUnique(), record) ||
           (stones.IsActive() && stones.GetFlagA(info.GetUnique()));
}

int32_t FindItemsByName(std::u16string_view text, CDUIComboBox& classes, CDUIComboBox& names, ItemScope scope)
{
    // An empty text would match each name, so it ends the search here and leaves both boxes as
    // they were.
    if (text.empty())
        return 0;
    const std::u16string wanted = LowerCase(text);
    AddItems(names, scope,
        [&](const cltItemInfo& info)
        { return IsFoundByName(info) && LowerCase(std::u16string_view(info.GetName())).find(wanted) != wanted.npos; });
    SortComboBoxItems(&names);
    const int32_t count = names.GetCount();
    names.SetSelectedIndex(-1); // the player chooses
    classes.SetText(texts::Found.Get());
    names.SetText(count > 0 ? texts::Pieces.WithValues(count) : texts::None.Get());
    return count;
}

ItemKind GetChosenKind(CDUIComboBox& names)
{
    const CDUIComboBoxItem* const item = names.GetSelectedItem();
    // With nothing selected, as after a search by name, this gives an empty kind.
    return item ? ItemKind::FromValue(item->data) : ItemKind();
}

int32_t CountInSquad(int32_t unique)
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    int32_t count = 0;
    // The test of self stands in the loop's condition, so without an own person the sum is 0.
    // Places without item information add nothing.
    for (int32_t place = 0; self && place < cltPersonInfo::kSquad; place++)
        if (const cltPItemInfo* const items = self->GetSol(place)->GetItemInfo())
            count += items->CountItems(unique);
    return count;
}

std::u16string ExplainWare(const cltItem& item, TextId word)
{
    constexpr uint8_t topGrade = 16;
    char16_t text[1024] = {};
    pclLogic->GetItemManager().MakeItemExplanation(&item, text, std::size(text), 0, 0);
    std::u16string explanation = text;
    const cltItemInfo* const info = FindItemInfo(item);
    if (!info || info->GetClass() == ItemClass::Talisman) // whose text has places for numbers, and is there already
        return explanation;
    // The comparison counts as 0 or 1: at grade 15 only the text at place 0 is added, at grade 16
    // also the one at place 1.
    for (int32_t place = 0; place <= (item.grade >= topGrade); place++)
        if (info->GetHelpTextId(place))
        {
            if (!explanation.ends_with(u'\n')) // most texts end their line themselves
                explanation += u"\r\n";
            const std::u16string start = word.IsNone() ? std::u16string() : Format(u"%s : ", word.Get());
            explanation += start + ItemHelperText(info->GetHelpTextId(place)).Get();
        }
    return explanation;
}

void ShowMarketPrice(const cltItem& item, int32_t x, int32_t y)
{
    if (item.unique < 1)
        return;
    // This must be asked before the next call, which may open the window. Only a newly opened one
    // is placed at x and y; one already open stays where it is.
    const bool isNew = !pclClient->GetDialog<CFMarketPriceInfoDlg>();
    auto* const prices = pclClient->GetOrOpenDialog<CFMarketPriceInfoDlg>();
    if (!prices)
        return;
    if (isNew)
        prices->SetPosition(x, y);
    prices->ShowItemPrice(item.unique, item.variant, item.grade);
    prices->Show();
}
