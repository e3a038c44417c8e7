// The fields in which a hero can specialise.
#pragma once

#include <cstdint>

class cltSolInfo;
struct HeroSpecialization;

class cltHeroSpecializationTable
{
public:
    const HeroSpecialization* FindByCode(int32_t code) const;
    int32_t GetCategory(const cltSolInfo* sol) const;
    int32_t GetHeroSpecBonus(const cltSolInfo* sol, int32_t bonus) const;
    int32_t GetHeroSpecMagicBonus(const cltSolInfo* sol, int32_t magic) const;
};
