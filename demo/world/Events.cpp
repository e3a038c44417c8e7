#include "demo/DemoPart.h"
#include "demo/TableText.h"
#include "demo/interface/EventArt.h"

namespace demo
{
    namespace
    {
        // Begin and end, picture, another path, web page, its name, map, place, level, pages of two other portals.
        bool WriteEventCalendar()
        {
            constexpr int32_t name = 9987, map = 1, x = 258, y = 250, level = 1;
            return SaveTable(u"LANG\\eng\\EventAlarm.ndt",
                Format(
                    u"// what is on\r\n[EVENT]\r\n2020-01-01_00:00\t2099-12-31_23:59\t%s\t\t\t%d\t%d\t%d\t%d\t%d\t\t\r\n",
                    kFairArt.file, name, map, x, y, level));
        }
        DEMO_PART(EventCalendar, WriteEventCalendar);
    }
}
