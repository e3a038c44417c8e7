/*
 * Answers whether an item can be sealed, and with how much of which material, from a list that Set
 * replaces as a whole. Listed entries come first; equipment without a material of its own falls
 * back to one piece of the usual one. FindSealMaterial then looks for a stack that covers the
 * need.
 */
#include "game/item/cltItemUniqueList.h"

#include "game/char/Lookups.h"

#include <algorithm>
#include <cstring>

static constexpr int32_t kUsualMaterial = 27014; // one of it seals what is not listed

static bool IsEquipment(int32_t unique)
{
    return pclLogic->GetItemManager().HasItemTypeFlag(unique, cltItemTypeInfo::Equipment);
}

static bool IsBoundEquipment(int32_t unique)
{
    return IsEquipment(unique) && pclLogic->GetItemManager().HasItemTypeFlag(unique, cltItemTypeInfo::NeverMaterial) &&
           !pclLogic->GetItemManager().HasItemInfoFlag(unique, cltItemInfo::Tradeable);
}

bool cltItemUniqueList::Set(std::span<const std::byte> bytes, bool isOpen)
{
    // A message that is too short changes neither the entries nor the open flag.
    if (bytes.size() < sizeof entries)
        return false;
    std::memcpy(entries.data(), bytes.data(), sizeof entries);
    open = isOpen;
    return true;
}

const cltItemUniqueList::Entry* cltItemUniqueList::Find(int32_t unique) const
{
    const auto found = std::ranges::find(entries, unique, &Entry::unique);
    // Unused entries hold 0, so a unique of 0 must not count as found.
    return unique > 0 && found != entries.end() ? &*found : nullptr;
}

bool cltItemUniqueList::Accepts(int32_t unique) const { return IsBoundEquipment(unique) || Find(unique); }

int32_t cltItemUniqueList::GetSealMaterial(int32_t unique) const
{
    const Entry* const entry = Find(unique);
    // Any equipment gets a material here, even a kind that Accepts refuses, so a result above 0
    // does not yet mean that the item can be sealed.
    return entry && entry->material > 0 ? entry->material : IsEquipment(unique) ? kUsualMaterial : 0;
}

int32_t cltItemUniqueList::GetSealCount(int32_t unique) const
{
    const Entry* const entry = Find(unique);
    return entry && entry->material > 0 ? entry->count : IsEquipment(unique) ? 1 : 0;
}

ItemSearchResult cltItemUniqueList::FindSealMaterial(int32_t unique, int32_t* count) const
{
    const int32_t material = GetSealMaterial(unique), needed = GetSealCount(unique);
    if (material <= 0)
        return {};
    const auto& persons = pclLogic->GetPersonInfoManager();
    ItemSearchResult found;
    int32_t held = 0;
    // Each round hands the last find back as the place to go on from, until a stack suffices or
    // none is left. The count is written only on success.
    do
        found =
            persons.FindItemInSquadFromWithCount(kOwnSlot, int16_t(material), found.IsFound() ? &found : nullptr, held);
    while (found.IsFound() && held < needed);
    if (found.IsFound() && count)
        *count = needed;
    return found;
}
