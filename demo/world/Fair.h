// The fair: what its visitors buy to take part, and the riddles that are asked there.
#pragma once

#include "demo/interface/ItemArt.h"

#include <cstdint>

namespace demo
{
    enum FairThing : int32_t
    {
        kQuizBell = 347, // opens a quiz room
    };

    struct FairTool
    {
        int32_t unique, icon, price;
        const char16_t* use;
    };
    inline constexpr FairTool kFairTools[] = {
        { kQuizBell, kIconKit, 50, u"DLG_QUIZ" },
    };

    struct Riddle
    {
        int32_t category, level; // from 0
        const char16_t *question, *answer;
    };
    inline constexpr Riddle kRiddles[] = {
        { 0, 0, u"Who lies in the barrow below the hill?", u"The old king" },
        { 0, 1, u"What did the old king take with him into his barrow?", u"His key" },
        { 1, 0, u"Which beast howls at the moon?", u"The wolf" },
        { 2, 0, u"What does Greta sell to hungry travellers?", u"Bread" },
        { 2, 1, u"With what does one pay in Ashgrove?", u"Gold" },
        { 3, 0, u"Who guards the way to the hills?", u"Berin" },
        { 3, 1, u"Who mends pots, blades and boots?", u"Gerda" },
    };
}
