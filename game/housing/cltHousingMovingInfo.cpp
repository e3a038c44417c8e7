/*
 * Reads two sections of one table when constructed, the ways between house types with their cost
 * and the houses on offer, and answers lookups from these lists.
 */
#include "game/housing/cltHousingMovingInfo.h"

#include "base/ReadTable.h"

#include <algorithm>

cltHousingMovingInfo::cltHousingMovingInfo()
{
    constexpr char16_t kPath[] = u"Item/HousingMovingInfoData.ndt";
    std::u16string_view from, to;
    Stones stones;
    ReadSection(
        kPath, nullptr, u"MovingNeedStone",
        [&] {
            ways.push_back({ FindHouseType(from), FindHouseType(to), stones });
        },
        from, to, stones.count, stones.value);

    MovingInfo target;
    ReadSection(
        kPath, nullptr, u"MovingInfo",
        [&]
        {
            // The row is the position in the list, which lets FindMovingInfo index directly.
            target.row = int32_t(targets.size());
            target.type = FindHouseType(to);
            targets.push_back(target);
        },
        target.house, kSkipCell, to, target.values);
}

cltHousingMovingInfo::Stones cltHousingMovingInfo::FindMovingStones(HouseType from, HouseType to) const
{
    const auto found = std::ranges::find_if(ways, [=](const Way& way) { return way.from == from && way.to == to; });
    // An unknown way gives a count and value of 0, the same as a way that costs nothing.
    return found == ways.end() ? Stones() : found->stones;
}

const MovingInfo* cltHousingMovingInfo::FindMovingInfo(int32_t row) const
{
    return row >= 0 && size_t(row) < targets.size() ? &targets[size_t(row)] : nullptr;
}

std::vector<MovingInfo> cltHousingMovingInfo::ListMovingTargets(HouseType type) const
{
    constexpr size_t kMax = 30;
    std::vector<MovingInfo> list;
    // Type value 2 lists the targets of types 2 and 3, in table order, until 30 are found.
    for (const MovingInfo& target : targets)
        if (list.size() < kMax && (target.type == type || int32_t(target.type) == int32_t(type) + 1))
            list.push_back(target);
    return list;
}
