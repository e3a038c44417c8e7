#include "dialogs/item/DictionaryFamily.h"

#include "game/char/Lookups.h"

#include <algorithm>

static constexpr int32_t kWeapons[] = { 1, 2, 3, 4, 5, 7, 6, 26, 27, 28, 71 },
                         kArmour[] = { 10, 12, 9, 11, 13, 15, 14 }, kJewellery[] = { 67, 25, 68, 24 };

const DictionaryFamily kWeaponFamily{ kWeapons, 21, 1015, 1016, 1563, true };
const DictionaryFamily kDefenceFamily{ kArmour, 22, 1017, 1018, 1564, true };
const DictionaryFamily kAccessoriesFamily{ kJewellery, 23, 1019, 1020, 1565, false };

int32_t TierOf(const cltItemInfo& info)
{
    const int32_t quality = info.GetQuality();
    return quality >= 2 && quality <= DictionaryFamily::kTiers ? quality - 1 : 0;
}

bool DictionaryFamily::Has(int32_t itemClass) const { return std::ranges::find(classes, itemClass) != classes.end(); }

bool DictionaryFamily::Collect(Uniques& uniques) const
{
    cltItemManagerClient* const items = pclLogic ? pclLogic->GetItemManager() : nullptr;
    bool any = false;
    uniques = {};
    for (int32_t row = 0; items && row < cltItemManagerCommon::kDictionarySlots; row++)
    {
        const DictionaryEntry* const entry = items->GetDictionaryEntry(classes[0], row); // one book for all of them
        const cltItemInfo* const info = entry && Has(entry->itemClass) ? items->GetItemInfo(entry->unique) : nullptr;
        const int32_t place = info ? entry->GetLowValue() : -1;
        if (place < 0 || place >= int32_t(uniques[0].size()) || !info->HasFlag(cltItemInfo::Collection))
            continue;
        uniques[size_t(TierOf(*info))][size_t(place)] = entry->unique;
        any = true;
    }
    return any;
}
