/*
 * Writes the table of fishing goods and the table of rods, bait, points and bites. WriteFishing
 * gathers all their rows in one pass over kFish, so a fish keeps the same number in each list. The
 * gestures are a demo part of their own, and the one for fishing carries kFishingSkill.
 */
#include "demo/world/Fishing.h"

#include "demo/DemoPart.h"
#include "demo/TableText.h"
#include "demo/interface/FishingArt.h"

namespace demo
{
    namespace
    {
        // The unique number stands in columns 1 and 3 of the 19.
        std::u16string ThingRow(int32_t unique, int32_t icon, int32_t price)
        {
            return TableRow(19)
                .Fill({ 2, 5, 19 }, u"")
                .Fill({ 10, 11, 18 }, u"NULL")
                .Set(1, unique)
                .Set(3, unique)
                .Set(4, u"ALL")
                .Set(6, kItemSheet)
                .Set(7, icon)
                .Set(8, u"NORMAL")
                .Set(9, -1)
                .Set(14, 1)
                .Set(16, price)
                .Text();
        }

        // What everybody can do, and what he has to learn.
        bool WriteGestures()
        {
            return SaveRows(u"Emo\\Animation.ndt", u"13 columns",
                Format(u"ANIMATION_SIT\t13003\t0\t0\t0\t-1\t-1\t-1\t0\t0\tPROCESSING_INNERSTATE\tSITDOWN1\tNULL\r\n"
                       u"ANIMATION_ALLSEARCH\t13013\t0\t0\t0\t-1\t-1\t-1\t0\t1\tPROCESSING_ALLSERCH\tNULL\tNULL\r\n"
                       u"ANIMATION_FISH\t13023\t0\t0\t0\t-1\t-1\t%d\t0\t2\tPROCESSING_DIALOG\tFISHSTART1\tNULL\r\n",
                    kFishingSkill));
        }
        DEMO_PART(Gestures, WriteGestures);
    }

    bool WriteFishing()
    {
        std::u16string things = ThingRow(kRod, kIconRod, 150) + ThingRow(kWorms, kIconWorms, 2), prices, draws;
        // Icons are counted up along kFish, so a fish's picture follows from its place there: 382
        // gets kIconRoach and 385 the third after it.
        int32_t icon = kIconRoach, count = 0;
        for (const Fish& fish : kFish)
        {
            // The price is three times the most points: 12 for 382, 60 for 384 and 0 for 385.
            things += ThingRow(fish.unique, icon++, 3 * fish.max);
            draws += Format(u"%d\tx\t%d\r\n", fish.unique, fish.weight);
            // A fish without points stays among the goods and the draws, but gets no row of
            // points. So count is 3 here, while the draws are 4.
            if (fish.max > 0)
            {
                prices += Format(u"%d\tx\t0\t0\t0\t0\t%d\t%d\t0\r\n", fish.unique, fish.min, fish.max);
                count++;
            }
        }
        // The points and the draws are each led by their number of rows, which has to match the
        // rows that follow.
        const std::u16string table = Format(u"1\r\nrods\r\n%d\tx\t1\t0\t0\r\n"
                                            u"bait\r\n1\r\n%d\t1\tx\t0\t0\t0\t0\t0\t0\r\n"
                                            u"points\r\n%d\r\n%s%d\t0\t0\r\nwhat bites\r\n%s",
            kRod, kWorms, count, prices, int32_t(std::size(kFish)), draws);
        return SaveRows(u"Item\\Data\\ItemTypeFish.ndt", u"19 columns", things) &&
               SaveRows(u"LANG\\eng\\Fish\\Fish.ndt", u"rods, bait, points, what bites", table);
    }
}
