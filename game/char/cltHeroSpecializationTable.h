// The fields in which a hero can specialise.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

class cltSolInfo;

struct HeroSpecialization
{
    std::u16string name;
    int32_t code = 0;
    int32_t level = 0; // the hero's, from which it can be learned
    int32_t weaponType = 0;
    int32_t maxPoints = 0; // also the divisor of every effect
    int32_t values[6] = {};
    int32_t effects[6][4] = {}; // by the situation of a member, see GetCategory
};

class cltHeroSpecializationTable
{
public:
    cltHeroSpecializationTable() { Load(); }
    bool Load();

    const HeroSpecialization* FindByCode(int32_t code) const; // null when there is none
    int32_t GetCategory(const cltSolInfo* sol) const;         // 0..5
    // What the points that the member's player has spent on that field add to him; 0 for one who is no such hero.
    int32_t GetHeroSpecBonus(const cltSolInfo* sol, int32_t code, int32_t effect = 0) const;
    // … to the level of all his skills; of a mercenary's, too, by one field of his player.
    int32_t GetSubSkillBonus(const cltSolInfo* sol) const;
    // … to the chance and the reach of one magic, in percent.
    int32_t GetHeroSpecMagicBonus(const cltSolInfo* sol, int32_t magic) const;

private:
    std::vector<HeroSpecialization> records;
};

int32_t FindHeroSpecCode(std::u16string_view name); // "SWDATK130" 1000; -1
