/*
 * Clear and CopyRecords pass a label to NOT_BUILT and touch no record.
 */
#include "game/item/cltPItemInfo.h"

#include "core/NotBuilt.h"

void cltPItemInfo::Clear() { NOT_BUILT("clear"); }
bool cltPItemInfo::CopyRecords(const cltPItemInfo*, int32_t) { return NOT_BUILT("copy records"); }
