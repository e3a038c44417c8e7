/*
 * Turns the list of floors into the table of the jar's areas and into the texts that name and
 * describe them. Both halves compute text numbers from a floor's position in kJarFloors, so the
 * table and the texts agree as long as they use the same formula. WriteJar saves the table, while
 * the texts are put together at compile time and registered on their own.
 */
#include "demo/world/Jar.h"

#include "demo/DemoPart.h"
#include "demo/TableText.h"
#include "demo/texts/DemoText.h"

#include <array>

namespace demo
{
    // Floor 1, at position 0, has name 29208 and story 29308; floor 2 has 29218 and 29318. With
    // this step there is room for ten floors, as the eleventh name would be 29308 again.
    static constexpr int32_t kFirstName = 29208, kFirstStory = 29308, kStep = 10, kInterface = 8;

    static bool WriteJar()
    {
        constexpr int32_t left = 12, top = 12, width = 72;
        std::u16string areas;
        int32_t shown[2] = {}; // each mode has a row of its own
        for (const JarFloor& floor : kJarFloors)
        {
            // The position comes from the address, so the loop must go by reference; a copy would
            // have an address outside the array.
            const auto index = int32_t(&floor - kJarFloors);
            // The bool picks the counter, 0 for training and 1 for ranks. The training floors
            // stand at 12 and 84, and the ranked one starts again at 12.
            areas += Format(u"%d\t%s\t%d\t%d\tDUI/Demo/Jar%d.tga\t%d\t%d\r\n", floor.id,
                floor.hasRanks ? u"TACTICS" : u"TRAINING", kFirstName + kStep * index, kFirstStory + kStep * index,
                index, left + width * shown[floor.hasRanks]++, top);
        }
        return SaveTable(u"LANG\\eng\\jar\\AreaInfo.ndt",
            u"// what it is good for\r\n[mode]\r\nTRAINING\t6981\r\nTACTICS\t6982\r\n"
            u"// where one can go\r\n[AreaData]\r\n" +
                areas +
                u"// what is to be done there\r\n[Mission]\r\nPlayArea\t6988\r\nStageClear\t6989\r\nKillMonster\t6990\r\n"
                u"// when it counts from the beginning\r\n[Reset]\r\nDaily\t0\r\nWeekly\t1\r\nMonthly\t2\r\n");
    }
    DEMO_PART(Jar, WriteJar);

    static constexpr auto kTexts = []
    {
        // Two slots a floor: the name at the even place, the story right after it. The third floor
        // fills 4 and 5.
        std::array<DemoText, 2 * std::size(kJarFloors)> texts{};
        for (size_t i = 0; i < std::size(kJarFloors); i++)
        {
            texts[2 * i] = { kInterface, kFirstName + kStep * int32_t(i), kJarFloors[i].name };
            texts[2 * i + 1] = { kInterface, kFirstStory + kStep * int32_t(i), kJarFloors[i].story };
        }
        return texts;
    }();
    static const Registered<DemoTexts> jarTexts({ kTexts });
}
