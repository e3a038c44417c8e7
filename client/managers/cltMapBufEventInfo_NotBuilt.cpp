/*
 * These bodies only call NOT_BUILT, so the stored values keep their initial zeros.
 */
#include "client/managers/cltMapBufEventInfo.h"

#include "core/NotBuilt.h"

void cltMapBufEventInfo::SetAll(const cltMsg&) { NOT_BUILT("set all"); }

bool cltMapBufEventInfo::FindActive(int32_t) { return NOT_BUILT("find active"); }

bool cltMapBufEventInfo::HasArea(int32_t) const { return NOT_BUILT("has area"); }
