/*
 * Methods and free functions alike are one labelled NOT_BUILT call each; index, id and type are
 * not read, and the call's value is returned.
 */
#include "game/world/cltFightGameManagerCommon.h"

#include "core/NotBuilt.h"

FightGameFighter* cltFightGameManagerCommon::GetFighter(int32_t) { return NOT_BUILT("get Fighter"); }
int32_t cltFightGameManagerCommon::FindFighterPos(int32_t) const { return NOT_BUILT("find Fighter Pos"); }
int32_t GetFightGameFighterCount(int32_t) { return NOT_BUILT("get Fight Game Fighter Count"); }
const char16_t* GetFightGameTypeName(int32_t) { return NOT_BUILT("get Fight Game Type Name"); }
