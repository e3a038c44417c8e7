// The fixed words by which tables name grids, categories and classes of attack and kinds of creature.
#pragma once

#include <cstdint>

int32_t FindAttackGrid(const char16_t* key); // these four: -1 when unknown
int32_t FindBFAttackGrid(const char16_t* key);
int32_t FindAttackCategory(const char16_t* key);
int32_t FindSynType(const char16_t* key);
int32_t FindAttackClass(const char16_t* key); // 0 when unknown

// What the player reads; null when unknown.
const char16_t* GetAttackGridName(int32_t value);
const char16_t* GetSynTypeName(int32_t value);
const char16_t* GetAttackTypeName(int32_t attackClass, char16_t letter);

// The picture of an attack's area: answers the first number of it, 0 when there is none.
int32_t GetAttackGridPicture(int32_t value, int32_t& sheet, int32_t& cell);
