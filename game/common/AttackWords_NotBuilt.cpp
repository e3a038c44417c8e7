/*
 * Fills in for the attack-word lookups without any tables: each function ignores its arguments and
 * passes on what NOT_BUILT yields, which must convert to numbers and pointers alike.
 * GetAttackGridPicture leaves sheet and cell as the caller had them.
 */
#include "core/NotBuilt.h"
#include "game/common/AttackWords.h"

int32_t FindAttackGrid(const char16_t*) { return NOT_BUILT("attack words"); }

int32_t FindBFAttackGrid(const char16_t*) { return NOT_BUILT("attack words"); }

int32_t FindAttackCategory(const char16_t*) { return NOT_BUILT("attack words"); }

int32_t FindSynType(const char16_t*) { return NOT_BUILT("attack words"); }

int32_t FindAttackClass(const char16_t*) { return NOT_BUILT("attack words"); }

const char16_t* GetAttackGridName(int32_t) { return NOT_BUILT("attack words"); }

const char16_t* GetSynTypeName(int32_t) { return NOT_BUILT("attack words"); }

const char16_t* GetAttackTypeName(int32_t, char16_t) { return NOT_BUILT("attack words"); }

int32_t GetAttackGridPicture(int32_t, int32_t&, int32_t&) { return NOT_BUILT("attack words"); }
