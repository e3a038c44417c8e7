/*
 * Bodies that pass a short text to NOT_BUILT, the two lookups returning its result as int32_t.
 */
#include "client/managers/cltEventEnchantItemList.h"

#include "core/NotBuilt.h"

void cltEventEnchantItemList::SetAll(const cltMsg&) { NOT_BUILT("set all"); }

int32_t cltEventEnchantItemList::FindStoneValue(int32_t, int32_t) const { return NOT_BUILT("find stone value"); }

int32_t cltEventEnchantItemList::GetStoneEntry(int32_t, int32_t) const { return NOT_BUILT("get stone entry"); }

// The vector has no name here, so the caller's list stays unchanged.
void cltEventEnchantItemList::CollectStones(int32_t, std::vector<int32_t>&) const { NOT_BUILT("collect stones"); }
