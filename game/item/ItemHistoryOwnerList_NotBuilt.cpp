/*
 * Each of these calls only passes its name to NOT_BUILT; the rows, head and pending mark stay
 * untouched.
 */
#include "game/item/ItemHistoryOwnerList.h"

#include "core/NotBuilt.h"

void ItemHistoryOwnerList::Clear() { NOT_BUILT("clear"); }
void ItemHistoryOwnerList::Request(uint32_t, uint32_t, int32_t) { NOT_BUILT("request"); }
bool ItemHistoryOwnerList::AddRow(const OwnerRow&) { return NOT_BUILT("add row"); }
void ItemHistoryOwnerList::SetHead(const char16_t*, int32_t, int32_t) { NOT_BUILT("set head"); }
