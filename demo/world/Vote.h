/*
 * Holds the candidates of a vote among six nations, with the votes each has at the start, and
 * works out the number of a nation's text.
 */
#pragma once

#include <cstdint>

namespace demo
{
    inline constexpr int32_t kVotingNations = 6, kVotesPerStep = 120;
    // Nation 3 gives 14096 + 30 = 14126.
    constexpr int32_t NationText(int32_t nation) { return 14096 + 10 * nation; } // interface

    struct Champion
    {
        int32_t id, nation;
        const char16_t* name;
        int32_t votes; // before the player comes
    };
    inline constexpr Champion kChampions[] = { { 1, 0, u"Harald", 184 }, { 2, 0, u"Captain Roth", 152 },
        { 3, 1, u"Sigrun of the moor", 201 }, { 4, 2, u"Old Albert", 77 }, { 5, 3, u"Bertram", 143 },
        { 6, 4, u"Yara", 96 }, { 7, 5, u"Wolfram", 166 }, { 8, 2, u"Joren", 58 }, { 9, 1, u"Mira", 88 } };
}
