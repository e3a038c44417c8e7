/*
 * Builds the tables for socket prices, the cube and the picture of what is combined, and offers
 * other code a ready row of 18 columns for a tool.
 */
#include "demo/world/Wonders.h"

#include "demo/DemoPart.h"
#include "demo/TableText.h"
#include "demo/interface/ItemArt.h"

namespace demo
{
    std::u16string ToolRow(int32_t unique, int32_t icon, const char16_t* use)
    {
        return TableRow(18)
            .Fill({ 2, 4, 17 }, u"")
            .Set(1, unique)
            .Set(3, unique)
            .Set(5, kItemSheet)
            .Set(6, icon)
            .Set(7, u"NORMAL")
            .Set(9, use)
            .Set(10, u"NULL")
            .Set(14, 1)
            .Text();
    }

    static bool WriteWonders()
    {
        std::u16string sockets = u"// what a new roll of the sockets takes\r\n[StampInfo]\r\n";
        // The count is written as it is, doubled and fourfold: the second price, 5 of thing 301,
        // gives 5, 10 and 20.
        for (const Content& price : kSocketPrices)
            sockets += Format(u"%d\t%d\tx\t%d\t1\t%d\t%d\t0\t0\r\n", kSocketGroup, price.unique, price.count,
                price.count * 2, price.count * 4);
        // The cube's number opens the line of each section; text 9611 serves both as its title and
        // as its item title.
        const std::u16string cube = Format(u"// the cube\r\n[GuideText]\r\n%d\t9610\r\n[TitleText]\r\n%d\t9611\r\n"
                                           u"[SubTitleText]\r\n%d\t9612\r\n[Button1]\r\n%d\t9613\r\n[Button2]\r\n"
                                           u"%d\t9614\r\n[ItemTitle]\r\n%d\t9611\r\n",
            int32_t(kCube), int32_t(kCube), int32_t(kCube), int32_t(kCube), int32_t(kCube), int32_t(kCube));
        // A table is saved only when the one before it was, and one failure makes the whole part
        // fail.
        return SaveTable(u"LANG\\eng\\Item\\StampInfo.ndt", sockets) && SaveTable(u"LANG\\ALL\\CubeData.ndt", cube) &&
               SaveTable(u"LANG\\eng\\item\\Itemcombination.ndt",
                   u"// how what is made stands in its picture\r\n[Set]\r\nANY\t0\t0\t-10\t-30\t1\t0\r\n");
    }
    DEMO_PART(Wonders, WriteWonders);
}
