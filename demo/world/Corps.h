// The three corps of the demo world.
#pragma once

#include <cstdint>

namespace demo
{
    inline constexpr int32_t kCorpsCount = 3;

    struct CorpsMember
    {
        int32_t kind, corps;
        const char16_t* code;
    };
    inline constexpr CorpsMember kCorpsMembers[] = { { 118, 0, u"EMBERSWD" }, { 128, 0, u"EMBERGUN" },
        { 138, 1, u"FROSTSPR" }, { 148, 1, u"FROSTBOW" }, { 158, 2, u"DAWNSTF" }, { 168, 2, u"DAWNSWD" } };

    constexpr int32_t TitleOf(const CorpsMember& member) { return 5000 + member.kind; } // of the table AttackType
    constexpr int32_t StoryOf(const CorpsMember& member) { return 21000 + member.kind; }

    // Their own table of experience, with what a level begins at, and what a lesson of one of them is worth.
    inline constexpr int32_t kCorpsExpTable = 8, kLessonExp = 900;
    constexpr int64_t ExpOfLevel(int64_t level) { return 40 * (level - 1) * (level - 1); }

    struct HallLevel
    {
        int32_t places;
        int64_t cost; // gold
    };
    inline constexpr HallLevel kHallLevels[] = { { 10, 0 }, { 20, 500 }, { 40, 5'000 }, { 120, 50'000 } };
}
