/*
 * Links in place of MagicIndex.cpp, which defines the same four functions; no key table is built
 * here.
 */
#include "core/NotBuilt.h"
#include "game/common/MagicIndex.h"

int32_t FindMagicIndex(const char16_t*) { return NOT_BUILT("magic numbers"); }

const char16_t* GetMagicKey(int32_t) { return NOT_BUILT("magic numbers"); }

bool IsSpecialBattleMagic(int32_t) { return NOT_BUILT("magic numbers"); }

bool CanCastOnEmptyCell(int32_t) { return NOT_BUILT("magic numbers"); }
