#include "core/Format.h"
#include "demo/DemoPart.h"
#include "demo/TableText.h"

namespace demo
{
    namespace
    {
        // Class, a word for the engineer, its name's text, two values, two bytes, the highest one, one more mark.
        bool WriteLeagueClasses()
        {
            constexpr int32_t classes = 27, firstName = 14087;
            std::u16string rows;
            for (int32_t each = 0; each < classes; each++)
                rows += Format(u"%d\tCLASS%d\t%d\t%d\t%d\t%d\t%d\t%d\t0\r\n", each, each, firstName + each, 100 * each,
                    100 * each + 99, each / 3, 2 - each % 3, int32_t(each == classes - 1));
            return SaveRows(u"LANG/eng/CharInfo/LGClassInfo.ndt",
                u"class\tword\tname\tfrom\tto\tleague\tstep\tdefault\tmark", rows);
        }
        DEMO_PART(LeagueClasses, WriteLeagueClasses);
    }
}
