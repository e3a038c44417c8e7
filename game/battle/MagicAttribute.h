// What a magic does at one grade under one set of rules. Numbers whose use only the battle rules know carry the number
// of their place in the record.
#pragma once

#include "core/Idle.h"

#include <cstdint>

struct MagicGrowth
{
    int32_t base = 0, step = 0; // a level

    bool operator==(const MagicGrowth&) const = default;
};

struct MagicAttribute
{
    enum Flag : uint32_t
    {
        UsesUpCaster = 1,
        GaugeSkill = 2,
    };

    // What a magic adds to, in this order: STR, DEX, VIT, INT, attack, defence, magic defence, critical, hit rate,
    // series, escape.
    static constexpr int32_t kPairs = 11;

    struct Split // a value and the hundredths that were cut off
    {
        int32_t value, rest;
    };

    bool IsEmpty() const { return magic <= 0; }

    // Levels count from 1. `master` is the level of the player's character: it weighs gauge skills alone.
    int32_t GetManaCost(int32_t level) const { return manaBase + manaStep * (level - 1); }
    int32_t GetGrowth(int32_t pair, int32_t level, int32_t master = 0) const;
    int32_t GetLevelValue(int32_t level) const;
    int32_t GetPowerValue(int32_t level, int32_t intelligence, int32_t amount, int32_t master) const;
    float GetRateValue(int32_t level, int32_t amount, int32_t master) const;
    Split GetPowerValue2(int32_t level, int32_t intelligence, int32_t amount, int32_t master) const;
    Split GetValue63(int32_t level, int32_t amount, int32_t master) const;
    int32_t GetValue65(int32_t level, int32_t amount) const;
    int32_t GetValue93(int32_t level, int32_t master) const;

    // On a battlefield, in cells. The tables do not name their columns: these are the likeliest.
    int32_t GetFieldArea() const { return value86; }
    int32_t GetFieldRange() const { return value88; }

    int32_t magic = 0; // 0 or less: there is no record
    int32_t value2 = 0;
    int32_t grade = 0; // 0..9
    int32_t maxLevel = 0;
    int32_t value5 = 0;
    int32_t value6 = 0;
    uint32_t flags = 0; // 1: the caster is used up; 2: a battle-gauge skill; 4
    int32_t manaBase = 0;
    int32_t manaStep = 0;
    Idle<int32_t> category; // "CTGRY_" value
    int32_t target = 0;     // whom it may hit, 1..25
    int32_t reach = 0;      // 0..2
    int32_t grid = 0;       // "AT_GRID_" value, on a battlefield "BF_AT_GRID_"
    int32_t activation = 0; // 1 active, 2 passive, 3 sub, 4 sub 2, 5 active sub 2, 6 passive 2
    int32_t levelBase = 0;
    int32_t levelStep = 0;
    int32_t secondMagic = 0; // -1 none
    int32_t value20 = 0;
    int32_t powerBase = 0;
    int32_t powerStep = 0;
    int32_t rateBase = 0;
    int32_t rateStep = 0;
    int32_t value25 = 0;
    int32_t value26 = 0;
    int32_t power2Base = 0;
    int32_t power2Step = 0;
    int32_t value29 = 0;
    MagicGrowth growth[kPairs]; // the first grows by whole steps, the others by tenths
    int32_t value62 = 0;
    int32_t value63 = 0;
    int32_t value64 = 0;
    int32_t value65 = 0;
    int32_t value66 = 0;
    int32_t value67 = 0;
    int32_t value68 = 0;
    int32_t weaponGroup = 0; // 1 melee, 2 range, 3 magic, 0 a list
    uint32_t weaponMask = 0; // a bit for each weapon type
    int32_t value72 = 0;
    int32_t value73 = 0;
    int32_t value74 = 0;
    int32_t value75 = 0;
    int32_t value76 = 0;
    int32_t value77 = 0;
    int32_t value78 = 0;
    int32_t value79 = 0;
    int32_t thirdMagic = 0; // -1 none
    int32_t value82 = 0;
    int32_t value83 = 0;
    int32_t lifeMax = 0; // percent; 0 no rule
    int32_t lifeMin = 0; // percent; 0 no rule
    int32_t value86 = 0;
    Idle<int32_t> burn; // 1 on, 2 off
    int32_t value88 = 0;
    int32_t destroy = 0;
    int32_t value90 = 0;
    int32_t value91 = 0;
    int32_t value92 = 0;
    int32_t value93 = 0;
    int32_t value94 = 0;
    int32_t value95 = 0;
    int32_t value96 = 0;
    int32_t value97 = 0;
    int32_t value98 = 0;
    int32_t value99 = 0;
    int32_t kind = 0; // a kind of character for whom it is better
    int32_t value101 = 0;
    int32_t value102 = 0;
    int32_t value103 = 0;
    int32_t value104 = 0;
    int32_t value105 = 0;
    int32_t value106 = 0;
    int32_t value107 = 0;
    int32_t value108 = 0;
    int32_t value109 = 0;
    int32_t value110 = 0;
    int32_t value111 = 0;
};
