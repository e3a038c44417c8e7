/*
 * Satisfies the linker for three flag lookups; each ignores its text and returns NOT_BUILT's
 * result.
 */
#include "core/NotBuilt.h"
#include "game/common/KindFlag.h"

uint64_t ParseAtbFlags(const char16_t*) { return NOT_BUILT("flags of kinds"); }

uint64_t FindAtbFlag(const char16_t*) { return NOT_BUILT("flags of kinds"); }

int32_t FindDifficulty(const char16_t*) { return NOT_BUILT("flags of kinds"); }
