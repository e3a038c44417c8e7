#include "game/world/cltTowerInfo.h"

#include "net/cltMsg.h"

#include <algorithm>

cltTowerInfo& GetTowerInfo()
{
    static cltTowerInfo towers;
    return towers;
}

void cltTowerInfo::SetAll(const cltMsg& msg)
{
    if (const auto tower = msg.Body<TowerRecord>())
        towers[tower->key] = *tower;
}

const TowerRecord* cltTowerInfo::Find(int32_t key) const
{
    const auto found = towers.find(key);
    return found == towers.end() ? nullptr : &found->second;
}

bool cltTowerInfo::HasValue(int32_t value) const
{
    return std::ranges::any_of(towers, [&](const auto& tower) { return tower.second.value52 == value; });
}

bool cltTowerInfo::ContainsFloor(int32_t floor) const
{
    return std::ranges::any_of(towers, [&](const auto& tower)
        { return floor >= tower.second.firstFloor && floor - tower.second.firstFloor < tower.second.floors; });
}
