#include "dialogs/trade/ItemChoice.h"

#include "client/cltClient.h"
#include "core/Case.h"
#include "dialogs/town/CFMarketPriceInfoDlg.h"
#include "game/char/Lookups.h"
#include "game/world/cltStarStoneManager.h"
#include "ui/CDUIComboBox.h"
#include "ui/ControlFillers.h"

bool IsClassOffered(const cltItemTypeInfo& type, uint32_t without)
{
    constexpr int32_t starStones = 70;
    const cltStarStoneManager* const stones = pclClient->GetStarStoneManager();
    return !type.HasFlag(without) && (type.GetClass() != starStones || (stones && stones->IsActive()));
}

void FillItemClasses(CDUIComboBox& classes, uint32_t without)
{
    classes.RemoveAllItems();
    for (int32_t i = 0; FindItemManager() && i < cltItemManagerCommon::kClasses; i++)
        if (const cltItemTypeInfo* const type = FindItemManager()->GetItemType(i);
            type && IsClassOffered(*type, without))
            classes.AddTextItem(type->GetName(), i);
    SortComboBoxItems(&classes);
}

static bool CanBeTraded(const cltItemInfo& info)
{
    return info.GetUnique() > 0 && info.HasFlag(cltItemInfo::Collection) &&
           (info.HasFlag(cltItemInfo::Tradeable) || FindItemManager()->GetSealList().Accepts(info.GetUnique()));
}

template <class Filter>
static int32_t AddItems(CDUIComboBox& names, const Filter& isWanted)
{
    int32_t count = 0;
    names.RemoveAllItems();
    for (int32_t slot = 1; FindItemManager() && slot < cltItemManagerCommon::kSlots; slot++)
        if (const cltItemInfo* const info = FindItemManager()->GetItemInfoAt(slot);
            info && CanBeTraded(*info) && isWanted(*info))
        {
            names.AddTextItem(info->GetName(), ItemKind{ info->GetUnique(), info->GetVariant() }.ToValue());
            count++;
        }
    SortComboBoxItems(&names);
    return count;
}

void FillItemNames(CDUIComboBox& names, int32_t itemClass)
{
    AddItems(names, [&](const cltItemInfo& info) { return info.GetClass() == itemClass; });
}

int32_t FindItemsByName(std::u16string_view text, CDUIComboBox& classes, CDUIComboBox& names)
{
    if (text.empty())
        return 0;
    const std::u16string wanted = LowerCase(text);
    const int32_t count = AddItems(names, [&](const cltItemInfo& info)
        { return LowerCase(std::u16string_view(info.GetName())).find(wanted) != wanted.npos; });
    classes.SetText(MessageBoxText(116).Get());
    names.SetText(count > 0 ? InterfaceText(663).Get() : TextMgrText(1287).Get());
    return count;
}

ItemKind GetChosenKind(CDUIComboBox& names)
{
    const CDUIComboBoxItem* const item = names.GetSelectedItem();
    return item ? ItemKind::FromValue(item->data) : ItemKind();
}

void ShowMarketPrice(const cltItem& item, int32_t x, int32_t y)
{
    if (item.unique < 1)
        return;
    const bool isNew = !pclClient->GetDialog<CFMarketPriceInfoDlg>();
    auto* const prices = pclClient->GetOrOpenDialog<CFMarketPriceInfoDlg>();
    if (!prices)
        return;
    if (isNew)
        prices->SetPosition(x, y);
    prices->ShowItemPrice(item.unique, item.variant, item.grade);
    prices->Show();
}
