// The fields in which a hero can specialise.
#pragma once

#include <cstdint>
#include <initializer_list>
#include <string>
#include <string_view>
#include <vector>

enum class WeaponType : int32_t;
class cltSolInfo;

struct HeroSpecialization
{
    std::u16string name;
    int32_t code = 0;
    int32_t level = 0; // the hero's, from which it can be learned
    WeaponType weaponType{};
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
    // … to his statistics; of the last all such fields count.
    int32_t GetSprSub150Bonus(const cltSolInfo* sol) const; // strength
    int32_t GetDef170Bonus(const cltSolInfo* sol) const;    // vitality
    int32_t GetStfAtk150Bonus(const cltSolInfo* sol) const; // intelligence
    int32_t GetDefSumBonus(const cltSolInfo* sol) const;    // dexterity
    // … to the chance and the reach of one magic, in percent.
    int32_t GetHeroSpecMagicBonus(const cltSolInfo* sol, int32_t magic) const;

    // In a battle without a server. What a magic costs him:
    int32_t GetAttackTypePenalty(const cltSolInfo* sol, int32_t magic) const; // below 0: more mana
    int32_t GetStfSubSum(const cltSolInfo* sol) const;                        // less of it
    int32_t GetShbowSub170Value(const cltSolInfo* sol, int32_t area) const;   // whom the shot of 793 reaches
    // What he adds to an amount that his magic changes:
    int32_t GetStfSubBonus(const cltSolInfo* sol, int64_t amount) const;
    int32_t GetAxeAtk140Bonus(const cltSolInfo* sol, int32_t magic) const;
    int32_t GetGtrSub140Bonus(const cltSolInfo* sol, int32_t magic, int64_t amount, int32_t effect) const;
    int32_t GetAtk170Bonus(const cltSolInfo* sol, int64_t amount) const; // to what follows a blow by itself
    bool RollStfGtrAtk160(const cltSolInfo* sol) const;                  // a fifth more
    // What protects him from others' magic:
    int32_t GetStfDef150Bonus(const cltSolInfo* sol, int64_t amount) const;
    int32_t GetCanDef150Bonus(const cltSolInfo* sol, int64_t amount) const;
    bool RollGtrDef150(const cltSolInfo* sol) const; // no state touches him
    bool RollSprDef150(const cltSolInfo* sol) const; // he returns some of the damage:
    int32_t GetSprDef150Bonus(const cltSolInfo* sol, int64_t damage) const;

private:
    int32_t GetTenths(const cltSolInfo* sol, int32_t code, int32_t effect) const;
    int32_t GetShare(const cltSolInfo* sol, std::initializer_list<int32_t> codes, int32_t effect, int64_t amount) const;

    std::vector<HeroSpecialization> records;
};

int32_t FindHeroSpecCode(std::u16string_view name); // "SWDATK130" 1000; -1
