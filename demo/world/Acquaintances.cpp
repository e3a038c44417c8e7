// What the points of recommendations buy, and what mentors and their pupils earn.
#include "demo/DemoPart.h"
#include "demo/TableText.h"

#include <array>

namespace demo
{
    namespace
    {
        // The kind of help decides in which of the four rates its strength stands.
        std::u16string HelpRow(int32_t name, int32_t kind, int32_t rate, int32_t minutes, int32_t price)
        {
            constexpr int32_t explanation = 18'072;
            int32_t rates[4] = {};
            // The place is one further than the kind, going round at the end: kind 0 fills the
            // second rate, kind 2 the fourth, kind 3 would fill the first. Kind 0 with rate 20
            // gives 0, 20, 0, 0.
            rates[(kind + 1) % 4] = rate;
            return Format(u"0\t%d\thelp\t%d\t%d\t%d\t%d\t%d\t%d\t%d\t%d\r\n", name, explanation, kind, rates[0],
                rates[1], rates[2], rates[3], minutes, price);
        }

        bool WriteAcquaintances()
        {
            constexpr int32_t experience = 18'042, gold = 18'052, luck = 18'062; // some; the next three are much
            constexpr int32_t experienced = 79'250, rich = 79'251, lucky = 79'252;
            constexpr int32_t bread = 221, ore = 301, silver = 302, sword = 102;
            std::u16string rewards;
            int32_t id = 0;
            // Both sides get the same four rewards, but the id runs on: 1 to 4 for side 1 and 5 to
            // 8 for side 2. Number 6 is side 2, 5 steps, one piece of ore.
            for (const int32_t side : { 1, 2 })
                for (const auto& [steps, item] : { std::array{ 3, bread }, { 5, ore }, { 10, silver }, { 20, sword } })
                    rewards += Format(u"%d\t%d\t%d\t%d\t1\r\n", ++id, side, steps, item);
            // If the first table can't be saved, the second isn't tried, and the whole part counts
            // as failed.
            return SaveTable(u"LANG\\eng\\Recommend_PointBuf.ndt",
                       u"// what the points buy\r\n[RECOMMENDPOINTBUFF_DATA]\r\n" + HelpRow(experience, 0, 20, 30, 10) +
                           HelpRow(experienced, 0, 50, 30, 25) + HelpRow(gold, 1, 20, 30, 10) +
                           HelpRow(rich, 1, 50, 30, 25) + HelpRow(luck, 2, 10, 60, 15) +
                           HelpRow(lucky, 2, 25, 60, 40)) &&
                   SaveRows(u"LANG\\eng\\Mentor\\Mentor.ndt", u"id\tside\tsteps\titem\tcount", rewards);
        }
        DEMO_PART(Acquaintances, WriteAcquaintances);
    }
}
