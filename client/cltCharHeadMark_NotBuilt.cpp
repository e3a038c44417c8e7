/*
 * Both monster picture calls do nothing here except invoke NOT_BUILT.
 */
#include "client/cltCharHeadMark.h"
#include "core/NotBuilt.h"

void cltCharHeadMark::ShowMonsterInfo(int32_t, int32_t) { NOT_BUILT("monster picture"); }
void cltCharHeadMark::UpdateMonsterInfo() { NOT_BUILT("monster picture"); }
