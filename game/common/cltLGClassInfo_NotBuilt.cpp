/*
 * Leaves every class entry at its default values and calls NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "game/common/cltLGClassInfo.h"

cltLGClassInfo::cltLGClassInfo() { NOT_BUILT("league classes"); }
