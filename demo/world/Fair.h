// The fair: what its visitors buy to take part, and the riddles that are asked there.
#pragma once

#include "demo/interface/ItemArt.h"

#include <cstdint>
#include <string>

namespace demo
{
    enum FairThing : int32_t
    {
        kQuizBell = 347,          // opens a quiz room
        kPrizeChest = 357,        // opens a place on its board
        kCardTicket = 387,        // pays for a draw
        kFairCoin = 397,          // the slot machine takes three
        kChallengeVoucher = 4007, // for three draws
        kDrawingNeedle = 4017,
        kSureHand = 4027, // a stone that strengthens without fail
        kBakersLetter = 4057,
    };

    struct FairTool
    {
        int32_t unique, icon, price;
        const char16_t* use;
    };
    inline constexpr FairTool kFairTools[] = {
        { kQuizBell, kIconKit, 50, u"DLG_QUIZ" },
        { kPrizeChest, kIconChest, 120, u"USE_PACKAGECASHPACK" },
        { kCardTicket, kIconTicket, 80, u"USE_CARDSTAMP" },
        { kFairCoin, kIconAmber, 10, u"NULL" },
        { kChallengeVoucher, kIconTicket, 150, u"DLG_GACHACHALLENGE" },
        { kSureHand, kIconWhetstone, 40, u"DLG_EVENTSTRENGTH" },
        { kDrawingNeedle, kIconAwl, 30, u"DLG_SOCKETEXTRACT" },
    };

    struct Costume
    {
        int32_t unique, icon;
        bool isCap;
    };
    inline constexpr int32_t kFestivalDress = 4037, kDancersDress = 4047, kRibbonCap = 4067;
    inline constexpr Costume kCostumes[] = { { kFestivalDress, kIconSilk, false },
        { kDancersDress, kIconJerkin, false }, { kRibbonCap, kIconCap, true } };
    std::u16string CostumeRows(bool caps); // for the wardrobe's tables

    struct Prize
    {
        int32_t unique, count;
    };
    inline constexpr Prize kChestPrizes[] = { { 201, 5 }, { 302, 3 }, { 221, 10 }, { 102, 1 }, { 301, 15 }, { 202, 4 },
        { 151, 1 }, { 2000, 2 }, { 106, 1 } }; // by place on the board
    inline constexpr Prize kMachinePrizes[] = { { 201, 3 }, { 302, 2 }, { 221, 5 }, { 105, 1 }, { 202, 2 },
        { 301, 8 } };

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
