/*
 * Starts from the full table of required furniture and strikes off the pieces already placed, so
 * the rows that remain, with their reduced counts, are what is lacking.
 */
#include "game/housing/HouseNecessities.h"

#include "base/ReadTable.h"
#include "game/cltClient.h"
#include "game/housing/cltHousingManagerClient.h"
#include "game/item/cltItemInfo.h"

#include <algorithm>

std::vector<HouseNecessity> FindMissingNecessities()
{
    cltHousingManagerClient& house = pclClient->GetHousingManager();
    std::vector<HouseNecessity> lacking;
    if (!house.IsOwnedByPlayer())
        return lacking;
    HouseNecessity row;
    int16_t ofLevel1, ofLevel2, ofLevel3, carried;
    ReadSection(
        u"Housing/Necessity_decoration.ndt", nullptr, u"Data",
        [&]
        {
            if (row.count > 0)
                lacking.push_back(row);
        },
        kSkipCell, row.kind, row.text, row.count, ofLevel1, ofLevel2, ofLevel3, carried);
    for (const SofumRecord& record : house.GetSofums())
    {
        const cltItemInfo* const item = record.isPlaced ? house.GetItem(record) : nullptr;
        // A need of 2 drops to 1 with the first placed piece of that kind and is erased with the
        // second, so a surplus piece finds that row gone.
        const auto need = std::ranges::find(lacking, item ? item->GetSubtype() : -1, &HouseNecessity::kind);
        if (need != lacking.end() && --need->count < 1)
            lacking.erase(need);
    }
    return lacking;
}
