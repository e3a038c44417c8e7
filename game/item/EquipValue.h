// What a worn item gives, by the numbers of its equipment values (cltItemInfo::GetEquipValue, SumEquipValue).
#pragma once

#include <cstdint>

namespace equip
{
    enum Value : int32_t
    {
        MinDamage = 1,
        MaxDamage,
        Intelligence,
        Dexterity,
        Vitality,
        Strength,
        EscapeRate, // in tenths of a percent
        Speed,
        AttackRange,
        AttackType, // of which the item makes its wearer's blows
        MagicDefence,
        Resistance,               // eight of them, which only rings have
        OfHands = Resistance + 8, // eight more, which only the two hands have
        ActivePower = OfHands + 8,
        SkillLevel,
        SeriesHit,
        Critical,
        Defence, // these three are read by cltItem::ReadExtraValue1 and its sisters
        HealedLife,
        HealedMana,
    };
}
