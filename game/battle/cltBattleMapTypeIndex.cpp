/*
 * Load empties and refills one vector of rows from the table, and the two lookups scan that
 * vector, so they find nothing until Load has run on the shared object.
 */
#include "game/battle/cltBattleMapTypeIndex.h"

#include "base/ReadTable.h"
#include "core/Random.h"

#include <algorithm>

bool cltBattleMapTypeIndex::Load()
{
    int32_t type;
    char folder[128];
    bool forRandomPick, second;
    rows.clear();
    return ReadSection(
        u"NMap\\BattleMapTypeIndex.ndt", nullptr, u"BattleMapTypeIndex",
        [&] {
            rows.push_back({ type, folder, forRandomPick, second });
        },
        type, folder, forRandomPick, second);
}

const std::string& cltBattleMapTypeIndex::GetFolder(int32_t type) const
{
    // Static, so that the returned reference stays valid after the call.
    static const std::string none;
    const auto found = std::ranges::find(rows, type, &Row::type);
    return found == rows.end() ? none : found->folder;
}

int32_t cltBattleMapTypeIndex::PickRandom() const
{
    std::vector<int32_t> types;
    for (const Row& row : rows)
        if (row.forRandomPick)
            types.push_back(row.type);
    // The empty check comes first, so RandomBelow is not asked for a number below 0 entries.
    return types.empty() ? 0 : types[size_t(RandomBelow(int32_t(types.size())))];
}

cltBattleMapTypeIndex& GetBattleMapTypes()
{
    static cltBattleMapTypeIndex types;
    return types;
}
