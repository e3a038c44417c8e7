/*
 * Gives a set of character methods bodies that ignore their arguments and end in NOT_BUILT with a
 * short text naming the call. The methods that return something hand back what the macro yields,
 * so it has to convert to both bool and int32_t and also stand as a plain statement in the void
 * ones.
 */
#include "game/char/cltCharCommon.h"

#include "core/NotBuilt.h"

int32_t cltCharCommon::GetGaugeBonus(int32_t, int32_t) const { return NOT_BUILT("get gauge bonus"); }
bool cltCharCommon::CanStoreItems(cltItem* const*, int32_t) { return NOT_BUILT("can store items"); }
bool cltCharCommon::IsItemCooldownOver(int32_t) { return NOT_BUILT("is item cooldown over"); }
bool cltCharCommon::CheckMagicItem(int32_t, int32_t&, cltServerResponseValue&) { return NOT_BUILT("check magic item"); }
int32_t cltCharCommon::CheckPvpTarget(int32_t, bool) { return NOT_BUILT("check pvp target"); }
bool cltCharCommon::ApplyMemberEffects(int32_t, int32_t, cltServerResponseValue&)
{
    return NOT_BUILT("apply member effects");
}
void cltCharCommon::ApplyAllMemberEffects() { NOT_BUILT("apply all member effects"); }
bool cltCharCommon::CallStoredMember(int32_t, uint8_t, cltServerResponseValue&)
{
    return NOT_BUILT("call stored member");
}
bool cltCharCommon::CallStoredMemberByKey(int32_t, cltServerResponseValue&)
{
    return NOT_BUILT("call stored member by key");
}
bool cltCharCommon::SummonFromItem(int32_t) { return NOT_BUILT("summon from item"); }
void cltCharCommon::CloseLastingStatuses() { NOT_BUILT("close lasting statuses"); }
// TakePendingOrder asks this before it takes an attack order; on false the order is dropped.
bool cltCharCommon::CanAttackTarget(int32_t) { return NOT_BUILT("can attack target"); }
