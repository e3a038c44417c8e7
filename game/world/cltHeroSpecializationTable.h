// The fields in which a hero can specialise.
#pragma once

#include <cstdint>

class cltSolInfo;

struct HeroSpecialization
{
    int32_t code = 0;
    int32_t level = 0;          // the hero's, from which it can be learned
    int32_t maxPoints = 0;      // also the divisor of every effect
    int32_t effects[6][4] = {}; // by the situation of a member, see GetCategory
};

class cltHeroSpecializationTable
{
public:
    const HeroSpecialization* FindByCode(int32_t code) const;
    int32_t GetCategory(const cltSolInfo* sol) const;
    int32_t GetHeroSpecBonus(const cltSolInfo* sol, int32_t bonus) const;
    int32_t GetHeroSpecMagicBonus(const cltSolInfo* sol, int32_t magic) const;
};
