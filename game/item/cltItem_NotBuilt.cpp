/*
 * GetDefenceClass computes nothing here and returns what NOT_BUILT yields.
 */
#include "game/item/cltItem.h"

#include "core/NotBuilt.h"

int32_t cltItem::GetDefenceClass(const cltItemManagerCommon*) const { return NOT_BUILT("get defence class"); }
