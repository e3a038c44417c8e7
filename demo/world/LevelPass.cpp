/*
 * Saves the table of the level pass's prizes and a second one that ties the ticket to its pass,
 * both from the constants in LevelPass.h.
 */
#include "demo/world/LevelPass.h"

#include "demo/DemoPart.h"
#include "demo/TableText.h"

namespace demo
{
    static bool WriteLevelPass()
    {
        constexpr int32_t name = 12895;
        std::u16string prizes;
        int32_t step = 0;
        // Steps count from 0 in the order of the array.
        for (const PassPrize& prize : kPassPrizes)
            prizes += Format(u"%d\t%d\t%d\t%d\t%d\r\n", kPass, step++, prize.level, prize.item, prize.count);
        return SaveRows(u"LANG\\eng\\PassSystem\\LevelPass.ndt", u"pass\tstep\tlevel\titem\tcount", prizes) &&
               SaveRows(u"LANG\\eng\\PassSystem\\PassItems.ndt", u"ticket\tpass\tx\tname",
                   Format(u"%d\t%d\t0\t%d\r\n", kPassTicket, kPass, name));
    }
    DEMO_PART(LevelPass, WriteLevelPass);
}
