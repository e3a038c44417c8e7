// The demo's battlefield, as its tables and its server know it: a meadow that wolves have taken.
#pragma once

#include "core/Geometry.h"

#include <cstdint>
#include <string_view>

namespace demo
{
    inline constexpr int32_t kFieldMap = 90, kFieldMapText = 90;         // of the map texts too
    inline constexpr int32_t kFerryMap = 91, kFerryMapText = 91;         // another corner of the same land
    inline constexpr int32_t kHallFieldMap = 92, kHallFieldMapText = 92; // a hall that is one model
    inline constexpr int32_t kFieldMission = 1; // the group of the trigger file, and the file itself
    inline constexpr int32_t kFieldFoes = 5;

    // Where squad and enemies stand at first, in cells, and whose pictures show it.
    struct FieldMeeting
    {
        const char16_t* picture;
        Point start, foeStart;
    };
    inline constexpr FieldMeeting kWolfMeadow{ u"WolfMeadow", { 46, 66 }, { 46, 57 } },
        kFerryBend{ u"FerryBend", { 32, 22 }, { 22, 13 } }, kEmberHall{ u"EmberHall", { 27, 44 }, { 27, 23 } };
    inline constexpr int32_t kFieldHut = 5;      // its kind among the things of battlefields; it betters fighters
    inline constexpr int32_t kFieldUpgrades = 3; // the table of what it does

    // At the river: what the squad has there besides itself.
    inline constexpr int32_t kFieldFerry = 351, kFieldThrower = 352, kFieldHound = 353; // kinds
    struct FieldCraft
    {
        std::u16string_view code; // of the kind
        int32_t steps, near, far, sight, size;
    };
    inline constexpr FieldCraft kFieldCrafts[] = {
        { u"BFTRANSPORTSHIP1", 12, 0, 0, 8, 2 },
        { u"BFTREBUCHET1", 3, 3, 14, 14, 2 },
    };
    inline constexpr int32_t kFieldYard = 6; // its kind among the things of battlefields; it makes the thrower
    inline constexpr int32_t kFieldStakes = 7, kFieldYardPrice = 150;

    // In the hall: traps, and the things of which they are made.
    inline constexpr int32_t kFieldNet = 8, kFieldEmbers = 9, kNetThing = 815, kEmbersThing = 816;

    struct FieldUpgrade
    {
        const char16_t* kind;
        int32_t nameText, icon, level;
        int32_t percent, steps; // more force, more steps
        int32_t price, turns;
    };
    inline constexpr FieldUpgrade kHutWorks[] = {
        { u"ATTACKUP_CHAR", 9751, 0, 1, 20, 0, 100, 1 },
        { u"MOVEDISTANCE_CHAR", 9752, 1, 1, 0, 2, 80, 1 },
        { u"ATTACKUP_CHAR", 9753, 2, 2, 40, 0, 250, 2 },
    };
}
