// The tables that name the demo village's map and its village.
#include "demo/DemoPart.h"
#include "demo/TableText.h"
#include "demo/world/SoundEvents.h"
#include "demo/world/TableRows.h"
#include "platform/File.h"

namespace demo
{
    std::u16string MapRow(int32_t map, int32_t nameText, const char16_t* remark, const char16_t* type, int32_t village)
    {
        constexpr int32_t kMusic = 31, kMusicOfBattles = 43;
        return TableRow(49)
            .Fill({ 21, 40, 41 }, u"NULL")
            .Fill({ 35, 36, 37, 42, 44 }, u"FALSE")
            .Fill({ 24, 30, 32 }, u"-1")
            .Set(kMusic, kVillageMusic)
            .Set(kMusicOfBattles, kBattleMusic)
            .Set(1, map)
            .Set(2, nameText)
            .Set(3, remark)
            .Set(4, type)
            .Set(5, village)
            .Set(6, u"Heartland")
            .Set(16, u"Sunny")
            .Fill({ 9, 10, 25, 48 }, u"1")
            .Text();
    }

    namespace
    {
        bool WriteMaps()
        {
            platform::MakeFolders(u"NMap");
            platform::MakeFolders(u"Village");
            platform::MakeFolders(u"LANG\\eng\\NMap");
            return platform::WriteFile(u"NMap\\RoadPoint", "// no road points\r\n[DATA]\r\n") &&
                   SaveTable(u"NMap\\MapTypeIndex.ndt",
                       u"// map types\r\n[MAPTYPE_INDEX]\r\nMAP_TYPE_SAMPLE1\tsample1\t1\r\n") &&
                   SaveRows(u"NMap\\MapInfo.ndt", u"49 columns", MapRow(1, 1, u"Ashgrove", u"sample1", 1)) &&
                   SaveTable(u"NMap\\ContinentInfo.ndt",
                       u"// continents\r\n<data>\r\nname\tremark\tvalue\r\nHeartland\t-\t1\r\n<end>\r\n") &&
                   SaveTable(u"Village\\VillageInfo.ndt",
                       u"// villages\r\n<data>\r\nvillage\tremark\tname\tnation\ta\tb\tc\td\te\tf\r\n"
                       u"1\tAshgrove\t1\tEUROPE\tTRUE\tTRUE\t0\tFALSE\t0\t0\r\n<end>\r\n");
        }
        DEMO_PART(Maps, WriteMaps);
    }
}
