/*
 * Load and the four lookups each return what NOT_BUILT gives for their own label, and read neither
 * their arguments nor the rows.
 */
#include "game/battle/cltBattleMapTypeIndex.h"

#include "core/NotBuilt.h"

bool cltBattleMapTypeIndex::Load() { return NOT_BUILT("load"); }
int32_t cltBattleMapTypeIndex::FindIndex(const char16_t*) const { return NOT_BUILT("find index"); }
const char16_t* cltBattleMapTypeIndex::GetName(int32_t) const { return NOT_BUILT("get name"); }
bool cltBattleMapTypeIndex::IsForRandomPick(int32_t) const { return NOT_BUILT("is for random pick"); }
int32_t cltBattleMapTypeIndex::GetCount() const { return NOT_BUILT("get count"); }
