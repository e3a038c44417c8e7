/*
 * Composes four text tables from the lists in Corps.h and then saves them one after another,
 * stopping at the first failure.
 */
#include "demo/world/Corps.h"

#include "demo/DemoPart.h"
#include "demo/TableText.h"

namespace demo
{
    static bool WriteCorps()
    {
        constexpr int32_t firstName = 28608, firstDescription = 28638, step = 10, picture = 1, gold = 1;
        std::u16string kinds = u"// who belongs to which\r\n[CHAR_CORPS_INFO]\r\n",
                       corps = u"// the corps\r\n[CORPS_INFO]\r\n",
                       lessons = u"// what others learn from one, by his grade\r\n[CorpsSolComposeCompose]\r\n",
                       halls = u"// places of the hall\r\n[CORPS_SOLHALL_UPGRADE_INFO]\r\n";
        for (const CorpsMember& member : kCorpsMembers)
            kinds += Format(
                u"%d\t%s\t%d\t1\t1\tfalse\t100\t%d\r\n", member.kind, member.code, member.corps, StoryOf(member));
        // Texts of neighbouring corps lie ten apart: corps 2 is named by 28628 and described by
        // 28658. A fourth corps would be named by 28638, which already describes corps 0, so
        // firstDescription would have to move.
        for (int32_t id = 0; id < kCorpsCount; id++)
            corps += Format(u"corps%d\t%d\t%d\t%d\t%d\t%d\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0\r\n", id, id,
                firstName + step * id, firstDescription + step * id, picture, id);
        for (int32_t grade = 0; grade < 10; grade++)
            lessons += Format(u"%d\t%d\r\n", grade, kLessonExp);
        // Levels count from 1 by their place in kHallLevels: the third entry gives 3, 40, 1, 5000
        // and two zeros.
        for (int32_t level = 1; const HallLevel& hall : kHallLevels)
            halls += Format(u"%d\t%d\t%d\t%d\t0\t0\r\n", level++, hall.places, gold, hall.cost);
        return SaveTable(u"CharInfo\\CharCorps.ndt", kinds) && SaveTable(u"LANG\\eng\\Corp\\Corps.ndt", corps) &&
               SaveTable(u"LANG\\eng\\CharInfo\\CorpsSolClientComposeInfo.ndt", lessons) &&
               SaveTable(u"LevelUpTable\\CorpsSolHallUpgradeInfo.ndt", halls);
    }
    DEMO_PART(Corps, WriteCorps);
}
