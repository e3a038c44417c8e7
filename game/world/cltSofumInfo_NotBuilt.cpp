/*
 * Gives the prop lookups bodies that ignore their arguments and return what NOT_BUILT yields.
 * MakeTooltip leaves the caller's buffer as it was.
 */
#include "game/world/cltSofumInfo.h"

#include "core/NotBuilt.h"

Sofum* cltSofumInfo::GetSofum(int32_t) { return NOT_BUILT("get Sofum"); }
int32_t cltSofumInfo::GetSofumFee(int32_t) const { return NOT_BUILT("get Sofum Fee"); }
const char16_t* cltSofumInfo::GetSofumKindText(int32_t) const { return NOT_BUILT("get Sofum Kind Text"); }
const char16_t* cltSofumInfo::FindSofumItemName(int32_t) const { return NOT_BUILT("find Sofum Item Name"); }
bool cltSofumInfo::MakeTooltip(int32_t, char16_t*, int32_t) const { return NOT_BUILT("make Tooltip"); }

// The header reserves 0 for a structure without a model, so callers have to tell that result from
// a kind.
int32_t cltSofumInfo::GetFieldObjectKind(int32_t) const { return NOT_BUILT("models of village structures"); }
