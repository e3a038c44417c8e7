// The choice of items in the windows of testers.
#include "game/char/GameMaster.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/common/cltCommonLogic.h"
#include "game/item/cltItemManagerClient.h"
#include "game/item/cltItemTypeInfo.h"
#include "game/starstone/cltStarStoneManager.h"
#include "ui/CDUIComboBox.h"

// Star stones only with their tables.
static bool IsClassThere(ItemClass itemClass)
{
    return itemClass != ItemClass::StarStone || pclLogic->GetStarStoneManager().IsLoaded();
}

void cltItemManagerClient::FillItemTypeList(CDUIComboBox& combo, bool includeHidden) const
{
    const cltCharClient* const own = FindOwnChar();
    const bool all = IsGameMaster(own);
    combo.RemoveAllItems();
    for (int32_t i = 0; i < kClasses; i++)
    {
        const cltItemTypeInfo* const type = IsClassThere(ItemClass(i)) ? GetItemType(ItemClass(i)) : nullptr;
        // A game master gets each type that exists. For others includeHidden lets in the
        // NeverMaterial types only; those flagged Hidden stay out either way.
        if (type && (all || ((includeHidden || !type->HasFlag(cltItemTypeInfo::NeverMaterial)) &&
                                !type->HasFlag(cltItemTypeInfo::Hidden))))
            combo.AddTextItem(type->GetName(), i);
    }
}

void cltItemManagerClient::FillItemListOfType(CDUIComboBox& combo, ItemClass itemClass, int32_t mode, bool hidden) const
{
    // Without a type the loop below does not run, but the box is still emptied, so no items of an
    // earlier choice remain.
    const cltItemTypeInfo* const type =
        itemClass > ItemClass::None && IsClassThere(itemClass) ? GetItemType(itemClass) : nullptr;
    combo.RemoveAllItems();
    for (int32_t slot = 1; type && slot < kSlots; slot++)
    {
        const cltItemInfo* const info = GetItemInfoAt(slot);
        if (!info || info->GetClass() != itemClass)
            continue;
        // Despite its name, hidden narrows the list: the type must then not be NeverMaterial and
        // the item must be Tradeable as well.
        const bool listed =
            !type->HasFlag(cltItemTypeInfo::Hidden) && info->HasFlag(cltItemInfo::Collection) &&
            (!hidden || (!type->HasFlag(cltItemTypeInfo::NeverMaterial) && info->HasFlag(cltItemInfo::Tradeable)));
        // Mode 0 applies the filter, mode 1 lists each item of the class, and any other mode
        // leaves the box empty.
        if (mode == 0 ? listed : mode == 1)
            combo.AddTextItem(info->GetName(), info->GetUnique());
    }
}
