/*
 * Gives SetPosition a body that only reports NOT_BUILT, message unread.
 */
#include "core/NotBuilt.h"
#include "tools/cltDevCharInfo.h"

void cltDevCharInfo::SetPosition(const cltMsg&) { NOT_BUILT("cltDevCharInfo::SetPosition"); }
