/*
 * Test and Set only pass labels to NOT_BUILT, leaving `words` alone.
 */
#include "game/char/cltMapMarks.h"

#include "core/NotBuilt.h"

bool cltMapMarks::Test(int32_t) const { return NOT_BUILT("test"); }
void cltMapMarks::Set(int32_t, bool) { NOT_BUILT("set"); }
