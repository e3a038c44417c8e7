// What heroes and mercenaries become, and what that takes.
#pragma once

#include <cstdint>

namespace demo
{
    inline constexpr int32_t kHonourLetter = 343, kHonourLevel = 120, kNextHero = 20; // from kind to kind

    inline constexpr int32_t kTradeTicket = 4077, kLooksTicket = 4087, kFamilyTicket = 4097; // of another hero
    inline constexpr int32_t kBagTicket = 4127;                                              // rents an extra bag

    struct MercenaryGrade
    {
        int32_t kind;
        const char16_t* code;
        int32_t nextKind = 0;
        const char16_t* next = u"NULL";
    };
    inline constexpr MercenaryGrade kMercenaryGrades[] = { { 101, u"SWORDMAN1" },
        { 102, u"SPEARMAN1", 101, u"SWORDMAN1" }, { 103, u"ARCHER1", 104, u"GUNNER1" }, { 104, u"GUNNER1" },
        { 105, u"MONK1" } };
    inline constexpr int32_t kGradeItem = 301, kGradeItems = 10;
}
