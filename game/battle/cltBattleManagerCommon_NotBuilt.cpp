#include "game/battle/cltBattleManagerCommon.h"

#include "core/NotBuilt.h"

int32_t cltBattleManagerCommon::GetCharTeam(int32_t) const { return NOT_BUILT("get char team"); }
int32_t cltBattleManagerCommon::AddBattleChar(int32_t, const BattleJoinRequest&, int32_t, int32_t)
{
    return NOT_BUILT("add battle char");
}
bool cltBattleManagerCommon::Decide_Magic(int32_t, int32_t, int32_t, int32_t, int32_t, ActionKey)
{
    return NOT_BUILT("decide magic");
}
void cltBattleManagerCommon::EndBattleRoom(int32_t) { NOT_BUILT("end battle room"); }
