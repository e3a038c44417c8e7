#include "game/battle/cltBattleManagerCommon.h"

#include "core/NotBuilt.h"

bool cltBattleManagerCommon::Decide_Magic(int32_t, int32_t, int32_t, int32_t, int32_t, ActionKey)
{
    return NOT_BUILT("decide magic");
}
bool cltBattleRoomInfo::IsProperTargetForMagic(int32_t, int32_t, int32_t, int32_t, int32_t) const
{
    return NOT_BUILT("is proper target for magic");
}
bool cltBattleRoomInfo::FindRandomMagicTargetChar(int32_t, int32_t, int32_t, int32_t&, int32_t&) const
{
    return NOT_BUILT("find random magic target char");
}
