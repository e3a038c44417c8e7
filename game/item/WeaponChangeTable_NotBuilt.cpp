/*
 * None of these bodies loads a table, stores a pair or searches the rows; each only calls
 * NOT_BUILT, whose result the two getters return.
 */
#include "game/item/WeaponChangeTable.h"

#include "core/NotBuilt.h"

int32_t WeaponChangeTable::GetChangeValue(int32_t) const { return NOT_BUILT("get change value"); }
int32_t WeaponChangeTable::GetNeedStone(int32_t, int32_t) const { return NOT_BUILT("get need stone"); }
void WeaponChangeTable::SetPair(int32_t, int32_t, int32_t) { NOT_BUILT("set pair"); }
void WeaponChangeTable::LoadRates() { NOT_BUILT("load rates"); }
void WeaponChangeTable::LoadNeedStones() { NOT_BUILT("load need stones"); }
