// What the tables and the demo's server both know of those who fight.
#pragma once

#include "demo/world/TableRows.h"

#include <span>
#include <vector>

namespace demo
{
    inline constexpr int32_t kStrength = 31, kDexterity = 27, kVitality = 40, kWits = 36; // of every kind

    constexpr int32_t MaxLife(int32_t level)
    {
        return (kVitality * 13 / 10 + 3 * level) * (kVitality / 2 + level + 100) / 100 + 5;
    }
    constexpr int32_t MaxMana(int32_t level)
    {
        return (kWits * 7 / 10 + 3 * level) * (kWits / 2 + level + 100) / 100 + 5;
    }
    constexpr int32_t MinDamage(int32_t level) { return 5 + 2 * level; }
    constexpr int32_t MaxDamage(int32_t level) { return 9 + 3 * level; }

    struct Skill // a magic that is learned, and the order that casts it
    {
        int16_t number;
        int32_t order;
        Magic magic;
        bool heals;
        int32_t descriptionText; // in the Magic table
    };
    std::span<const Skill> GetSkills();

    // What beasts and conjurers can do; nobody learns it.
    struct Spell
    {
        Skill skill;
        const char16_t* object;            // how it is shown
        const char16_t* carrier = u"NULL"; // what flies, or rises where it lands
        const char16_t* state = u"NULL";   // in which it leaves whom it meets, until their next turn
        int32_t blows = 1;
        bool reachesAll = false, summons = false;
    };
    std::span<const Spell> GetSpells();
    const Spell& FindSpell(int32_t number);
    std::vector<Skill> GetAllSkills();        // the gauge's, too
    const Skill& GetGaugeSkill();             // fires from a full battle gauge, and belongs to nobody's own
    inline constexpr int32_t kGaugeSkill = 4; // its number among those of the gauge
}
