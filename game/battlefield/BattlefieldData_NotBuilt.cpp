/*
 * Each function here ignores its arguments and hands back whatever NOT_BUILT gives for the label
 * passed to it; the bodies themselves read no table and touch no member. The label is the method's
 * qualified name, except for GetUnitRevision, a free function whose label describes its subject in
 * words.
 */
#include "core/NotBuilt.h"
#include "game/battlefield/BattlefieldData.h"

BFObjectInfo* BattlefieldData::GetObjectInfo(int32_t) const { return NOT_BUILT("BattlefieldData::GetObjectInfo"); }
BFHallEntry* BattlefieldData::GetHall(int32_t) const { return NOT_BUILT("BattlefieldData::GetHall"); }
BFHallEntry* BattlefieldData::FindHall(int32_t) const { return NOT_BUILT("BattlefieldData::FindHall"); }
int32_t BattlefieldData::ListMonsterMaps(int32_t, int32_t*, int32_t) const
{
    return NOT_BUILT("BattlefieldData::ListMonsterMaps");
}
BFProduct* BattlefieldData::GetProduct(int32_t) const { return NOT_BUILT("BattlefieldData::GetProduct"); }
BFUpgradeTable* BattlefieldData::GetUpgradeTable(int32_t) const
{
    return NOT_BUILT("BattlefieldData::GetUpgradeTable");
}
int32_t BattlefieldData::GetRevision(int32_t) const { return NOT_BUILT("BattlefieldData::GetRevision"); }
int32_t BattlefieldData::GetAffinity(int32_t, int32_t, int32_t) const
{
    return NOT_BUILT("BattlefieldData::GetAffinity");
}
int32_t GetUnitRevision(int32_t, int32_t) { return NOT_BUILT("revisions of battlefield units"); }
