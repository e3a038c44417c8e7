/*
 * Stubs that hand their names to NOT_BUILT and leave the status untouched.
 */
#include "game/char/cltCharStatus.h"

#include "core/NotBuilt.h"

uint64_t cltCharStatus::SetFlags(uint64_t) { return NOT_BUILT("set flags"); }
void cltCharStatus::Copy(const cltCharStatus&) { NOT_BUILT("copy"); }
