/*
 * Answers the counter lookups with the result of NOT_BUILT alone; no table is consulted, and the
 * name or number passed in is ignored.
 */
#include "game/char/cltPersonCounterTable.h"

#include "core/NotBuilt.h"

int32_t cltPersonCounterTable::FindCounterByName(const char16_t*) { return NOT_BUILT("find counter by name"); }
int32_t cltPersonCounterTable::GetCounterGroup(int32_t) { return NOT_BUILT("get counter group"); }
int32_t cltPersonCounterTable::GetCounterClass(int32_t) { return NOT_BUILT("get counter class"); }
int32_t cltPersonCounterTable::FindCounterByGroup(int32_t) { return NOT_BUILT("find counter by group"); }
