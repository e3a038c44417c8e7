/*
 * Finds items the player holds and returns them as PickedItem, built from a location. The single
 * searches leave the looking to the own person and give an empty PickedItem when there is no such
 * person or no hit. FindStacks instead walks the places itself and gathers each match.
 */
#include "game/item/BagSearch.h"

#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/item/cltPItemInfo.h"

PickedItem BagSearch::Find(int32_t unique)
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    uint8_t member;
    int16_t position;
    // The order matters: member and position hold nothing until the search has succeeded, and the
    // number must be positive before it is narrowed to 16 bits.
    return self && unique > 0 && self->FindItemInSquad(int16_t(unique), member, position)
               ? PickedItem::At(ItemLocation::Make(ItemLocation::Carried, member, position, 0))
               : PickedItem();
}

PickedItem BagSearch::FindUsable(int32_t useKind)
{
    cltPersonInfoChild* const self = FindOwnPerson();
    cltItem item;
    uint8_t isQuick;
    int16_t position;
    if (!self || !self->FindItemOfKind(kOwnSlot, useKind, true, item, isQuick, position))
        return {};
    // The position alone is ambiguous; isQuick tells whether it counts in the quick bar or in the
    // bag.
    return PickedItem::At(ItemLocation::Make(isQuick ? ItemLocation::QuickBar : ItemLocation::Carried, 0, position, 0));
}

PickedItem BagSearch::FindCarried(int32_t useKind)
{
    cltPersonInfoChild* const self = FindOwnPerson();
    int16_t unique, position;
    return self && self->FindCarriedItemOfKind(kOwnSlot, useKind, unique, position, true)
               ? PickedItem::At(ItemLocation::Make(ItemLocation::Carried, 0, position, 0))
               : PickedItem();
}

PickedItem BagSearch::Of(const ItemSearchResult& found)
{
    return found.IsFound() ? PickedItem::At(ItemLocation::Make(
                                 ItemLocation::Carried, uint8_t(found.place), int16_t(found.position), 0))
                           : PickedItem();
}

std::vector<PickedItem> BagSearch::FindStacks(int32_t unique)
{
    // Worn slots come first, so the bag starts behind them and ends at slot 104.
    constexpr int16_t bagStart = cltPItemInfo::kWornSlots, bagEnd = 105;
    constexpr uint8_t extraBags = 4;
    std::vector<PickedItem> stacks;
    const auto add = [&](const ItemLocation& where)
    {
        // An empty place is dropped before its number is compared.
        if (const PickedItem stack = PickedItem::At(where); stack && stack.GetUnique() == unique)
            stacks.push_back(stack);
    };
    for (uint8_t member = 0; member < cltPersonInfo::kSquad; member++)
        for (int16_t slot = bagStart; slot < bagEnd; slot++)
            add(ItemLocation::Make(ItemLocation::Carried, member, slot, 0));
    for (uint8_t bag = 0; bag < extraBags; bag++)
        for (int16_t slot = 0; slot < bagStart; slot++)
            add(ItemLocation::Make(ItemLocation::ExtraBag, bag, slot, 0));
    return stacks;
}
