/*
 * Answers both account portal calls with a NOT_BUILT notice.
 */
#include "client/AccountCenter.h"
#include "core/NotBuilt.h"

int32_t AccountCenterCheckSession() { return NOT_BUILT("account centre"); }
void AccountCenterLogout() { NOT_BUILT("account centre"); }
