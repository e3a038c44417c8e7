// Kinds of characters, monsters and townspeople: from the keys of the tables ("KIND_…") to kind numbers 1..7999, and
// the fixed classes that the rules ask for.
#pragma once

#include <cstdint>

struct KindIndexHash
{
    static int32_t FindIndex(const char16_t* key); // -1 when unknown
    static int32_t FindIndex(const char* key);
};

void LoadKindIndexes(); // kinds, ride types, ride kinds and craft skills, in this order
int32_t FindRideTypeIndex(const char16_t* key);
int32_t FindRideKindIndex(const char16_t* key);
int32_t FindMakeSkillIndex(const char16_t* key);

bool IsHeroKindIndex(int32_t kind);
bool IsLeagueHeroKind(int32_t kind); // whom the league of duels lends for a match
bool IsSolKindIndex(int32_t kind);   // mercenaries; some heroes are both
bool IsKind3660Range(int32_t kind);

bool IsPromotedHeroKind(int32_t kind); // the heroes of grades 2 to 4, of any weapon
bool IsHeroSwordKind(int32_t kind);
bool IsHeroSpearKind(int32_t kind);
bool IsHeroAxeKind(int32_t kind);
bool IsHeroBowKind(int32_t kind);
bool IsHeroStaffKind(int32_t kind);
bool IsHeroSawKind(int32_t kind);
bool IsHeroCannonKind(int32_t kind);
bool IsHeroGunKind(int32_t kind);
bool IsHeroGuitarKind(int32_t kind);
bool IsKestroKind(int32_t kind); // sword, staff or whip
bool IsKestroSwordKind(int32_t kind);
bool IsKestroStaffKind(int32_t kind);
bool IsKestroWhipKind(int32_t kind);
bool IsKestroMaleSwordKind(int32_t kind);
bool IsKestroFemaleSwordKind(int32_t kind);
bool IsSuperHeroBowKind(int32_t kind);
bool IsHippolyteFamilyKind(int32_t kind);
bool IsDefenceKind(int32_t kind);

bool IsKestroKey(const char* key);
bool IsKestroSwordKey(const char* key);
bool IsKestroStaffKey(const char* key);
bool IsKestroWhipKey(const char* key);
