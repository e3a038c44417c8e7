/*
 * Answers through NOT_BUILT; the bytes are neither read nor kept.
 */
#include "game/world/cltLetterUnit.h"

#include "core/NotBuilt.h"

bool cltLetterUnit::Set(const void*, int32_t) { return NOT_BUILT("set"); }
