/*
 * Each method only calls NOT_BUILT; the caller's list and text buffer are left as they were.
 */
#include "client/managers/cltMapLevelBands.h"

#include "core/NotBuilt.h"

bool cltMapLevelBands::LoadData() { return NOT_BUILT("load data"); }

void cltMapLevelBands::ListForLevel(std::vector<int32_t>&) const { NOT_BUILT("list for level"); }

bool cltMapLevelBands::GetStatusText(int32_t, char16_t*, int32_t) const { return NOT_BUILT("get status text"); }
