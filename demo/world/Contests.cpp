// Invasions out of history: what their window tells of them.
#include "demo/DemoPart.h"
#include "demo/TableText.h"

namespace demo
{
    // Who, its texts, two more numbers, its picture.
    static bool WriteInvasions()
    {
        return SaveTable(u"LANG\\eng\\HistoryInvasionInfoClient.ndt",
            u"// who comes\r\n[HistoryInvasionInfoClient]\r\n"
            u"HIIMJIN\t28948\t28978\t0\t0\tDUI/Demo/Invasion0.tga\t0\r\n"
            u"HICURSE\t28958\t28988\t0\t0\tDUI/Demo/Invasion1.tga\t0\r\n"
            u"HITHREE\t28968\t28998\t0\t0\tDUI/Demo/Invasion2.tga\t0\r\n");
    }
    DEMO_PART(Invasions, WriteInvasions);
}
