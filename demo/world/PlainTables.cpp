// Tables of which the demo world has no entries yet, but whose absence the program reports; and a small one that has.
#include "demo/DemoPart.h"
#include "demo/TableText.h"

namespace demo
{
    namespace
    {
        constexpr std::u16string_view kTables[] = {
            u"Indun\\TroopInfo\\TroopInfo.ndt",
            u"LANG\\eng\\CharInfo\\CharEtcInfo.ndt",
            u"LANG\\eng\\HeroBuff.ndt",
            u"LANG\\eng\\HeroBuff_PVP.ndt",
            u"LANG\\eng\\NMap\\GateNationInfo.ndt",
            u"LANG\\eng\\NMap\\MapNationInfo.ndt",
            u"LANG\\eng\\RecommendServerSet.ndt",
            u"Magic\\MagicEtcInfo.ndt",
            u"Magic\\MagicPVP.ndt",
            u"Magic\\MagicPVPBattleGround.ndt",
            u"Magic\\MapMagicAreaInfo.ndt",
            u"NMap\\MapBuffInfo.ndt",
            u"NMap\\TimeGateInfo.ndt",
            u"Village\\VillageNeedStrInfo.ndt",
        };
        bool WritePlainTables()
        {
            bool good = true;
            for (const std::u16string_view table : kTables)
                good &= SaveRows(table, u"nothing yet", u"");
            return good;
        }
        DEMO_PART(PlainTables, WritePlainTables);

        // From this amount on money has this colour of the palette; what is less has the window's own.
        DEMO_PART(MoneyColours,
            [] { return SaveRows(u"DUI\\UIColor.ndt", u"gold\tcolour", u"10000\t4\r\n100000\t7\r\n1000000\t10\r\n"); });
    }
}
