// The tables that name the demo village's map and its village.
#include "demo/DemoPart.h"
#include "demo/TableText.h"
#include "platform/File.h"

namespace demo
{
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
                   SaveTable(u"NMap\\MapInfo.ndt",
                       u"// "
                       u"maps\r\n<data>"
                       u"\r\nmap\tname\tremark\ttype\tvillage\tcontinent\tparent\tlevel\trecommended\treturn\r\n"
                       u"1\t1\tAshgrove\tsample1\t1\tHeartland\t0\t0\t1\t1\t0\t0\t0\t0\t0\tNULL\t0\t0\t0\t0\tNULL\t0\t0"
                       u"\t-1\t1\t0\t0\t0"
                       u"\t0\t-1\t-1\t-"
                       u"1\t0\t0\tFALSE\tFALSE\tFALSE\t0\t0\tNULL\tNULL\tFALSE\t0\tFALSE\t0\t0\t0\t1\t0\r\n<end>"
                       u"\r\n") &&
                   SaveTable(u"NMap\\ContinentInfo.ndt",
                       u"// continents\r\n<data>\r\nname\tremark\tvalue\r\nHeartland\t-\t1\r\n<end>\r\n") &&
                   SaveTable(u"Village\\VillageInfo.ndt",
                       u"// villages\r\n<data>\r\nvillage\tremark\tname\tnation\ta\tb\tc\td\te\tf\r\n"
                       u"1\tAshgrove\t1\tEUROPE\tTRUE\tTRUE\t0\tFALSE\t0\t0\r\n<end>\r\n");
        }
        DEMO_PART(Maps, WriteMaps);
    }
}
