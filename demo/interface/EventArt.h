// Pictures of the events' windows: calendars whose days are numbered, cards, the day's bingo.
#pragma once

#include "core/Geometry.h"
#include "demo/interface/Art.h"

namespace demo
{
    // Cells in rows, each with its number above its place.
    struct CellGrid
    {
        constexpr Rect Place(int32_t i) const
        {
            const int32_t x = corner.x + i % columns * step.width, y = corner.y + i / columns * step.height;
            return { x, y, x + place.width, y + place.height };
        }

        Point corner; // of the first place
        Size step, place;
        int32_t columns, count;
    };
    inline constexpr Size kSlot{ 44, 44 };

    inline constexpr Art kMonthArt{ u"DUI/Demo/Month.tga", 428, 460, false };
    inline constexpr CellGrid kMonth{ { 22, 86 }, { 56, 66 }, kSlot, 7, 31 };
    inline constexpr Art kStayArt{ u"DUI/Image/EventGuageBase-1_212X27.tga", 212, 27, false };
    inline constexpr Art kStayedArt{ u"DUI/Image/EventGuageBase-2_212X27.tga", 212, 27, false };
    inline constexpr Art kStayGaugeArt{ u"DUI/Image/EventGuage_1X14.tga", 1, 14, false };
    inline constexpr Art kNoGiftArt{ u"DUI/Demo/NoGift.tga", 44, 44, false };
    inline constexpr Art kGiftArt{ u"DUI/Demo/Gift.tga", 44, 44, false };
    inline constexpr Art kNoDayArt{ u"DUI/Demo/NoDay.tga", 44, 44, false };
    inline constexpr Art kTodayArt{ u"DUI/Demo/Today.tga", 58, 58, false };
    inline constexpr Art kDoneArt{ u"DUI/Demo/Done.tga", 44, 44, false };

    inline constexpr Art kTwentyDaysArt{ u"DUI/Demo/TwentyDays.tga", 364, 452, false };
    inline constexpr CellGrid kTwentyDays{ { 24, 76 }, { 66, 62 }, kSlot, 5, 20 };
    inline constexpr Art kOpenDayArt{ u"DUI/Demo/OpenDay.tga", 44, 44, false };

    inline constexpr Art kPlayingCardArt{ u"DUI/Demo/Card.tga", 64, 92, false };
    inline constexpr Art kTurnedPlayingCardArt{ u"DUI/Demo/TurnedCard.tga", 64, 92, false };
    inline constexpr Art kDigitsArt{ u"DUI/Demo/Digits.tga", 140, 20, false }; // 1 to 7

    inline constexpr Art kBingoArt{ u"DUI/Demo/Bingo.tga", 444, 392, false };
    inline constexpr CellGrid kBingo{ { 22, 44 }, { 50, 50 }, kSlot, 5, 25 };
    inline constexpr Art kRowArt{ u"DUI/Demo/BingoRow.tga", 244, 6, false };
    inline constexpr Art kColumnArt{ u"DUI/Demo/BingoColumn.tga", 6, 244, false };
    inline constexpr Art kFallingArt{ u"DUI/Demo/BingoFalling.tga", 244, 244, false };
    inline constexpr Art kRisingArt{ u"DUI/Demo/BingoRising.tga", 244, 244, false };

    // The lottery: what stands under a prize has three looks, and three more for special ones.
    inline constexpr Art kPrizeArt{ u"DUI/Demo/Prize.tga", 900, 45, false };
    inline constexpr Art kClockArt{ u"DUI/Demo/Clock.tga", 360, 40, false }; // 0 to 9, colon, slash
    inline constexpr Art kHuntDigitsArt{ u"DUI/Demo/HuntDigits.tga", 252, 28, false };
    inline constexpr Art kHuntWordsArt{ u"DUI/Demo/HuntWords.tga", 100, 72, false }; // above the hunt's numbers
    inline constexpr Art kRewardArt{ u"DUI/Demo/RewardRows.tga", 360, 98, false };   // and chosen
    inline constexpr Art kPrizeRowArt{ u"DUI/Demo/PrizeRow.tga", 760, 146, false };

    inline constexpr Art kFairArt{ u"DUI/Demo/Fair.tga", 680, 368, false };     // an event's picture
    inline constexpr Art kEventsArt{ u"DUI/Demo/Events.tga", 340, 920, false }; // five more, one below the other
}
