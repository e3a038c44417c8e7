// Magics are numbered 1..1118; the tables name them by key.
#pragma once

#include <cstdint>

constexpr int32_t kMaxMagic = 1118;

int32_t FindMagicIndex(const char16_t* key); // -1 for "NULL" and when unknown
const char16_t* GetMagicKey(int32_t magic);  // null when there is none

bool IsSpecialBattleMagic(int32_t magic);  // purges: it hits even who is immune
bool CanCastOnEmptyCell(int32_t magic);    // the traps
bool IsSpecialBattleNumber(int32_t magic); // of an area: it is shown once, however many it hits
