/*
 * Each member only names itself to NOT_BUILT; Check returns the result as its verdict.
 */
#include "client/managers/cltShutdownNotice.h"

#include "core/NotBuilt.h"

void cltShutdownNotice::SetSchedule(bool, const char*) { NOT_BUILT("set schedule"); }

void cltShutdownNotice::Compute(const SysTime&) { NOT_BUILT("compute"); }

bool cltShutdownNotice::Check() { return NOT_BUILT("check"); }
