/*
 * Both methods hand a short text to NOT_BUILT and return its result.
 */
#include "client/managers/cltErrorMessageTable.h"

#include "core/NotBuilt.h"

bool cltErrorMessageTable::Load(const char16_t*) { return NOT_BUILT("load"); }

const char16_t* cltErrorMessageTable::Find(int32_t, int32_t) const { return NOT_BUILT("find"); }
