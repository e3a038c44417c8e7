/*
 * Each member passes NOT_BUILT a text that names the call. The two questions return its result as
 * a bool, and the three handlers leave their message unread.
 */
#include "client/managers/cltSystemControlInfo.h"

#include "core/NotBuilt.h"

bool cltSystemControlInfo::IsItemControlled(int32_t) const { return NOT_BUILT("is item controlled"); }

bool cltSystemControlInfo::IsContentControlled(const char16_t*) const { return NOT_BUILT("is content controlled"); }

void cltSystemControlInfo::OnItemInfo(const cltMsg&) { NOT_BUILT("on item info"); }

void cltSystemControlInfo::OnContentInfo(const cltMsg&) { NOT_BUILT("on content info"); }

void cltSystemControlInfo::OnEventInfo(const cltMsg&) { NOT_BUILT("on event info"); }
