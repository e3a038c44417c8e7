// What one can ride on.
#include "demo/DemoPart.h"
#include "demo/TableText.h"
#include "demo/interface/ItemArt.h"
#include "demo/texts/DemoText.h"

namespace demo
{
    DEMO_TEXTS(MountNames, { 6, 390, u"Grey wolf" });

    DEMO_PART(Mounts,
        []
        {
            // The same number keys the name in MountNames above, so both have to change together.
            constexpr int32_t wolf = 390;
            // The row has 44 columns, which the heading given to SaveRows repeats. The places used
            // here must stay below that count.
            const std::u16string rides = TableRow(44)
                                             .Fill({ 2, 38 }, u"")
                                             .Fill({ 9, 10, 27, 40 }, u"NULL")
                                             .Set(1, wolf)
                                             .Set(3, wolf)
                                             .Set(4, u"GREYWOLF")
                                             .Set(5, kItemSheet)
                                             .Set(6, kIconPack)
                                             .Set(7, u"NORMAL")
                                             .Set(31, 1)
                                             .Set(34, 1)
                                             .Text();
            // RIDETYPE_WOLF stands in both sections of the second table and must be spelled alike,
            // as the kind refers to the type by it. That table is written only if the first was
            // saved.
            return SaveRows(u"Item\\Data\\ItemTypeRide.ndt", u"44 columns", rides) &&
                   SaveTable(u"CharInfo\\RideKindInfo.ndt",
                       u"// mounts\r\n[RIDETYPE_INFO]\r\nRIDETYPE_WOLF\t1\r\n\r\n[RIDEKIND_INFO]\r\n"
                       u"RIDE_GREYWOLF\t1\tRIDETYPE_WOLF\tKIND_WOLFF1\t1\r\n");
        });
}
