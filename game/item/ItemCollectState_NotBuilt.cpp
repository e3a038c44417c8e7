/*
 * Each of these calls only passes its name to NOT_BUILT; those with a result return what that
 * gives, and no list, set or bonus of the state is touched.
 */
#include "game/item/ItemCollectState.h"

#include "core/NotBuilt.h"

bool ItemCollectState::RegisterItem(int32_t, int32_t, bool) { return NOT_BUILT("register item"); }
bool ItemCollectState::RemoveItem(int32_t, int32_t) { return NOT_BUILT("remove item"); }
void ItemCollectState::SetRememberedGrade(int32_t, int32_t) { NOT_BUILT("set remembered grade"); }
void ItemCollectState::Recompute() { NOT_BUILT("recompute"); }
void ItemCollectState::ResetAndRecompute() { NOT_BUILT("reset and recompute"); }
int32_t ItemCollectState::GetBonus(int32_t, int32_t) const { return NOT_BUILT("get bonus"); }
