#include "core/Format.h"
#include "demo/DemoPart.h"
#include "demo/TableText.h"

namespace demo
{
    namespace
    {
        // What happened on this day: the date, and the keys of title and story. One each day, three in turn.
        bool WriteHistory()
        {
            std::u16string rows;
            for (int32_t month = 1; month <= 12; month++)
                for (int32_t day = 1; day <= 31; day++)
                    rows += Format(u"%02d%02d\t%d\t%d\r\n", month, day, 10 + day % 3, 20 + day % 3);
            return SaveRows(u"NewQuest/Kz_Today.ntx", u"date\ttitle\tstory", rows);
        }

        // Counter, name, text, category, three numbers, whether a stone extends it, one more number.
        bool WriteDiary()
        {
            return WriteHistory() &&
                   SaveRows(u"LANG/eng/CharInfo/KZDiaryTodo.ndt",
                       u"counter\tname\ttext\tcategory\ta\tb\tc\textended\td",
                       u"MONSTERCLEAR\tbattles\t13306\tBASIC\t0\t0\t0\tFALSE\t0\r\n"
                       u"QUESTEXP\tquests\t13316\tBASIC\t0\t0\t0\tFALSE\t0\r\n"
                       u"PERSONINDUNCLEAR\tdungeons\t13326\tLIMIT\t0\t0\t0\tFALSE\t0\r\n") &&
                   SaveTable(u"LANG\\ALL\\BingoMissionImageCoord.ndt",
                       u"// pictures of missions\r\n[ImageList]\r\n"
                       u"1\t0\t0\t224\t56\tbattle\r\n2\t0\t56\t224\t112\tquest\r\n3\t0\t112\t224\t168\tbarrow\r\n"
                       u"4\t0\t168\t224\t224\tbought\r\n5\t0\t224\t224\t280\tsold\r\n"
                       u"6\t0\t280\t224\t336\tmade\r\n");
        }
        DEMO_PART(Diary, WriteDiary);
    }
}
