/*
 * Gives the kind index lookups and the kind tests bodies that hand one shared label to NOT_BUILT
 * and do nothing else. The parameters are unnamed, so no answer can depend on the kind or key
 * passed in. Callers therefore compile and link against the usual header, but must not draw
 * conclusions about a kind from what comes back.
 */
#include "core/NotBuilt.h"
#include "game/common/KindIndexHash.h"

int32_t KindIndexHash::FindIndex(const char16_t*) { return NOT_BUILT("kind indexes"); }

int32_t KindIndexHash::FindIndex(const char*) { return NOT_BUILT("kind indexes"); }

// Fills no table, so calling it first makes no difference to the lookups around it.
void LoadKindIndexes() { NOT_BUILT("kind indexes"); }

int32_t FindRideTypeIndex(const char16_t*) { return NOT_BUILT("kind indexes"); }

int32_t FindRideKindIndex(const char16_t*) { return NOT_BUILT("kind indexes"); }

int32_t FindMakeSkillIndex(const char16_t*) { return NOT_BUILT("kind indexes"); }

// From here on NOT_BUILT's result has to convert to bool, where the lookups above need an int32_t
// from the same macro.
bool IsHeroKindIndex(int32_t) { return NOT_BUILT("kind indexes"); }

bool IsSolKindIndex(int32_t) { return NOT_BUILT("kind indexes"); }

bool IsKind3660Range(int32_t) { return NOT_BUILT("kind indexes"); }

bool IsPromotedHeroKind(int32_t) { return NOT_BUILT("kind indexes"); }

bool IsHeroSwordKind(int32_t) { return NOT_BUILT("kind indexes"); }

bool IsHeroSpearKind(int32_t) { return NOT_BUILT("kind indexes"); }

bool IsHeroAxeKind(int32_t) { return NOT_BUILT("kind indexes"); }

bool IsHeroBowKind(int32_t) { return NOT_BUILT("kind indexes"); }

bool IsHeroStaffKind(int32_t) { return NOT_BUILT("kind indexes"); }

bool IsHeroSawKind(int32_t) { return NOT_BUILT("kind indexes"); }

bool IsHeroCannonKind(int32_t) { return NOT_BUILT("kind indexes"); }

bool IsHeroGunKind(int32_t) { return NOT_BUILT("kind indexes"); }

bool IsHeroGuitarKind(int32_t) { return NOT_BUILT("kind indexes"); }

bool IsKestroKind(int32_t) { return NOT_BUILT("kind indexes"); }

bool IsKestroSwordKind(int32_t) { return NOT_BUILT("kind indexes"); }

bool IsKestroStaffKind(int32_t) { return NOT_BUILT("kind indexes"); }

bool IsKestroWhipKind(int32_t) { return NOT_BUILT("kind indexes"); }

bool IsKestroMaleSwordKind(int32_t) { return NOT_BUILT("kind indexes"); }

bool IsKestroFemaleSwordKind(int32_t) { return NOT_BUILT("kind indexes"); }

bool IsSuperHeroBowKind(int32_t) { return NOT_BUILT("kind indexes"); }

bool IsHippolyteFamilyKind(int32_t) { return NOT_BUILT("kind indexes"); }

bool IsDefenceKind(int32_t) { return NOT_BUILT("kind indexes"); }

// The key tests take narrow text, unlike the tests above, which take a kind's number.
bool IsKestroKey(const char*) { return NOT_BUILT("kind indexes"); }

bool IsKestroSwordKey(const char*) { return NOT_BUILT("kind indexes"); }

bool IsKestroStaffKey(const char*) { return NOT_BUILT("kind indexes"); }

bool IsKestroWhipKey(const char*) { return NOT_BUILT("kind indexes"); }
