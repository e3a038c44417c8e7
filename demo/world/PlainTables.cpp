// Tables of which the demo world has no entries yet, but whose absence the program reports.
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
            u"LANG\\eng\\NMap\\HuntMapInfo.ndt",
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
    }
}
