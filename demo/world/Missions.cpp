/*
 * Writes two mission tables as fixed text; the second is saved only if the first was, and the
 * result tells whether both were.
 */
#include "demo/DemoPart.h"
#include "demo/TableText.h"

namespace demo
{
    namespace
    {
        // Harald, what he likes, and the riddle that he asks.
        bool WriteMissions()
        {
            // The first table points to the second: its start row holds 7003 and Persuasion, which
            // have to match the NpcData row and the file name below. Change them together.
            return SaveTable(u"LANG\\eng\\Mission\\Mission.ndt",
                       u"// what is asked for, and by whom\r\n"
                       u"[MissionData]\r\n6\tQUIZ\t0\t0\t0\t0\t0\t0\t0\t0\t0\t6\t0\t0\r\n"
                       u"[MissionGroup]\r\n1\t6\r\n"
                       u"[StartData]\r\n6\tNPC\t7003\t1\tPersuasion\t0\r\n") &&
                   SaveTable(u"LANG\\eng\\Mission\\Persuasion.ndt",
                       u"// who can be won over\r\n"
                       u"[NpcData]\r\n7003\t1\r\n"
                       u"[NPCGROUP]\r\n1\tAshgrove\t0\t50\t1\t2\t1\t0\t1\t2020-01-01_00:00\t2099-12-31_23:59\r\n"
                       u"[ItemData]\r\n1\t221\t3\t0\t0\t0\t0\t0\r\n2\t201\t1\t0\t0\t0\t0\t0\r\n"
                       u"[REWARD]\r\n1\t324\t1\t0\t0\r\n"
                       u"[MissionGroup]\r\n1\tQUIZ\t13416\r\n");
        }
        DEMO_PART(Missions, WriteMissions);
    }
}
