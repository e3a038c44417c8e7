/*
 * Loads rods, bait and exchange rows from one file and looks them up by item. The three lists
 * follow one another in the file, so each must be read to its end before the next; a file that
 * breaks off leaves the later lists empty. Pointers from the lookups lead into these lists and
 * hold only until the next load.
 */
#include "game/event/CFishManager.h"

#include "base/ReadTable.h"
#include "game/cltClient.h"
#include "game/common/Language.h"
#include "game/common/cltCommonLogic.h"
#include "game/common/cltLimitManager.h"
#include "game/world/cltSystemControlInfo.h"

#include <algorithm>

static bool HasFishing() { return !IsSwitchedOff(LIMIT_FISH); }

template <class T>
static const T* FindLast(const std::vector<T>& rows, int32_t item)
{
    // Searches from the back, so a later row overrides an earlier one of the same item.
    const auto found = std::find_if(rows.rbegin(), rows.rend(), [&](const T& row) { return row.item == item; });
    return found == rows.rend() ? nullptr : &*found;
}

// Lists with a caption, their length and their rows. What fish the server draws follows them.
bool CFishManager::LoadFishInfo()
{
    const std::u16string path = LanguagePath(u"Fish/Fish.ndt");
    NDataLoader table;
    if (!table.LoadFile(path))
        return ReportTableFault(path, { "CFishManager::LoadFishInfo", "LoadFishInfo Error" });
    // Cleared only after the file has opened, so a failed load keeps the earlier lists.
    tackle.clear();
    baits.clear();
    exchanges.clear();
    int32_t count = 0;
    if (!table.FindDataBegin() || !table.ReadRow(count))
        return true;
    table.ReadRow(kSkipCell);
    // The count is tested before reading; the other way round, the loop would swallow the line
    // behind the list.
    for (FishTackle row; count > 0 && table.ReadRow(row.item, kSkipCell, row.level, row.values); count--)
        tackle.push_back(row);
    table.ReadRow(kSkipCell);
    if (!table.ReadRow(count))
        return true;
    for (FishBait row; count > 0 && table.ReadRow(row.item, row.level, kSkipCell, row.values, row.more); count--)
        baits.push_back(row);
    table.ReadRow(kSkipCell);
    if (!table.ReadRow(count))
        return true;
    for (FishExchange row; count > 0 && table.ReadRow(row.item, kSkipCell, row.values, row.min, row.max, row.value7);
         count--)
        exchanges.push_back(row);
    return true;
}

const FishTackle* CFishManager::GetTackle(int32_t unique) const
{
    return HasFishing() ? FindLast(tackle, unique) : nullptr;
}

const FishBait* CFishManager::GetBait(int32_t unique) const { return HasFishing() ? FindLast(baits, unique) : nullptr; }

bool CFishManager::IsEventBait(int32_t unique) const
{
    // Asks the list directly, so the answer doesn't depend on the fishing switch as GetBait does.
    const FishBait* const bait = FindLast(baits, unique);
    return bait && bait->values[3] > 0;
}

bool CFishManager::IsOutOfSeason(int32_t unique) const
{
    return IsEventBait(unique) && pclClient->GetSystemControl().IsItemControlled(unique);
}

bool CFishManager::IsExchangeable(int32_t unique) const
{
    const FishExchange* const exchange = FindExchange(unique);
    // A row with 0 at either end is still found by FindExchange but can't be exchanged.
    return exchange && exchange->min > 0 && exchange->max > 0;
}

const FishExchange* CFishManager::FindExchange(int32_t unique) const
{
    // Here the first row of an item counts, unlike in FindLast.
    const auto found = std::ranges::find(exchanges, unique, &FishExchange::item);
    return found == exchanges.end() ? nullptr : &*found;
}
