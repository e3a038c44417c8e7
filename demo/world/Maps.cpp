// The tables that name the demo village's map and its village.
#include "core/Geometry.h"
#include "demo/DemoPart.h"
#include "demo/TableText.h"
#include "demo/world/Barrow.h"
#include "demo/world/Battlefield.h"
#include "demo/world/Home.h"
#include "demo/world/Jar.h"
#include "demo/world/MapWays.h"
#include "demo/world/SoundEvents.h"
#include "demo/world/TableRows.h"
#include "demo/world/VillageGround.h"
#include "platform/File.h"

#include <algorithm>
#include <cmath>
#include <utility>
#include <vector>

namespace demo
{
    // Returns the row still open, so that callers can set further columns before Text(). Columns
    // count from 1, and a later value replaces an earlier one: 36 is filled with FALSE and then
    // set to TRUE here, and WriteMaps sets it back to FALSE for the barrow and the training hall.
    TableRow MapRow(int32_t map, int32_t nameText, const char16_t* remark, const char16_t* type, int32_t village)
    {
        constexpr int32_t kMusic = 31, kMusicOfBattles = 43;
        return TableRow(49)
            .Fill({ 21, 40, 41 }, u"NULL")
            .Fill({ 36, 37, 44 }, u"FALSE")
            .Set(36, u"TRUE") // one may go home from there
            .Set(42, u"TRUE") // one may warp there
            .Fill({ 24, 30, 32 }, u"-1")
            .Set(kMusic, kVillageMusic)
            .Set(kMusicOfBattles, kBattleMusic)
            .Set(1, map)
            .Set(2, nameText)
            .Set(3, remark)
            .Set(4, type)
            .Set(5, village)
            .Set(6, u"Heartland")
            .Set(7, map) // itself: no part of another one
            .Set(16, u"Sunny")
            .Set(8, 1)    // from which level on one may enter
            .Set(9, 2)    // … and for whom it is
            .Set(12, 112) // nobody shows these
            .Set(15, 115)
            .Set(18, 118)
            .Set(19, 119)
            .Fill({ 10, 25 }, u"1");
    }

    namespace
    {
        // The bends of the village's paths, joined along each path and where two come near each other.
        std::string RoadPoints()
        {
            // Bends that lie 195 or more from the middle on either axis are left out, and bends of
            // two different ways join when they are less than 14 apart.
            constexpr float kTile = 0.8f, kNear = 14, kEdge = 195;
            constexpr size_t kMaxLinks = 4;
            struct Point
            {
                NiPoint2 place;
                size_t way;
                // Indices into points, from 0; the file's numbers are one higher.
                std::vector<size_t> links;
            };
            std::vector<Point> points;
            const auto join = [&](size_t a, size_t b)
            {
                // Both ends get the link or neither does, so links run both ways, and no bend gets
                // more than the four that a line has columns for.
                if (points[a].links.size() < kMaxLinks && points[b].links.size() < kMaxLinks)
                {
                    points[a].links.push_back(b);
                    points[b].links.push_back(a);
                }
            };
            const std::span<const Way> ways = GetWays();
            for (size_t way = 0; way < ways.size(); way++)
                for (bool first = true; const NiPoint2 place : ways[way].points)
                    if (std::max(std::abs(place.x), std::abs(place.y)) < kEdge)
                    {
                        points.push_back({ place, way, {} });
                        // Joins each kept bend with the kept one before it on the same way;
                        // exchange returns true only for the first, which has none before it. A
                        // bend beyond the edge is passed over without resetting first, so the kept
                        // bends on either side of it are joined directly.
                        if (!std::exchange(first, false))
                            join(points.size() - 2, points.size() - 1);
                    }
            // This comes after the ways themselves because links are scarce: those along a bend's
            // own way are taken first, and what is left goes to other ways. Starting b after a
            // meets each pair once.
            for (size_t a = 0; a < points.size(); a++)
                for (size_t b = a + 1; b < points.size(); b++)
                    if (points[a].way != points[b].way && std::hypot(points[a].place.x - points[b].place.x,
                                                              points[a].place.y - points[b].place.y) < kNear)
                        join(a, b);

            std::string text = "// number, map, x, y, links\r\n[DATA]\r\n";
            for (size_t i = 0; i < points.size(); i++)
            {
                const auto [x, y] = points[i].place;
                // Columns count from the west edge and rows from the north edge: a bend 8.4 units
                // east of the west edge is in column 10. Numbers start at 1 because 0 stands for
                // no link in the columns that follow.
                text += Format(
                    "%d\t1\t%d\t%d", i + 1, int32_t((x + kVillageHalf) / kTile), int32_t((kVillageHalf - y) / kTile));
                // The four link columns are written even when a bend has fewer: one joined to the
                // indices 0 and 4 gets 1, 5, 0, 0.
                for (size_t link = 0; link < kMaxLinks; link++)
                    text += Format("\t%d", link < points[i].links.size() ? points[i].links[link] + 1 : 0);
                text += "\r\n";
            }
            return text;
        }

        bool WriteMaps()
        {
            // MapRow leaves this column at -1; of the maps below only the village, with 0, and
            // Millbrook, with 1, get a bit.
            constexpr int32_t kFoundBit = 30; // by which a player remembers that he has seen it
            // The folders come first because the files below go into them.
            platform::MakeFolders(u"NMap");
            platform::MakeFolders(u"Village");
            platform::MakeFolders(u"LANG\\eng\\NMap");
            // The chain stops at the first file that fails. The type given to each MapRow is a
            // name from the second column of MapTypeIndex.ndt, and the village is a number from
            // VillageInfo.ndt or 0 for none, so a new map may need rows in those tables too. The
            // barrow and the training hall replace their own number in column 7 with the village
            // map's, which makes them parts of that map.
            return platform::WriteFile(u"NMap\\RoadPoint", RoadPoints()) &&
                   SaveTable(u"NMap\\MapTypeIndex.ndt",
                       u"// map types\r\n[MAPTYPE_INDEX]\r\nMAP_TYPE_SAMPLE1\tsample1\t1\r\n"
                       u"MAP_TYPE_HOME\thome\t2\r\nMAP_TYPE_MEADOW\tmeadow\t3\r\nMAP_TYPE_BARROW\tbarrow\t4\r\n"
                       u"MAP_TYPE_MILLBROOK\tmillbrook\t5\r\nMAP_TYPE_MANOR\tmanor\t6\r\n"
                       u"MAP_TYPE_EMBERHALL\temberhall\t8\r\n"
                       u"MAP_TYPE_SHOOT_BATTLE\tpitch\t14\r\n") &&
                   SaveRows(u"NMap\\MapInfo.ndt", u"49 columns",
                       MapRow(kVillageMapNumber, 1, u"Ashgrove", u"sample1", kAshgrove).Set(kFoundBit, 0).Text() +
                           MapRow(kLakeMap, kLakeMap, u"the lake", u"sample1", 0).Text() +
                           MapRow(kMillbrookMap, 2, u"Millbrook", u"millbrook", kMillbrook)
                               .Set(kFoundBit, 1)
                               .Set(9, 5)
                               .Text() +
                           MapRow(kArenaMap, kArenaMap, u"the arena", u"sample1", 0)
                               .Set(23, 1)
                               .Set(8, 3)
                               .Set(9, 4)
                               .Text() +
                           MapRow(kTrainingMap, kTrainingMap, u"the training hall", u"emberhall", 0)
                               .Set(7, kVillageMapNumber)
                               .Set(10, 0)
                               .Set(16, u"Barrow")
                               .Set(36, u"FALSE")
                               .Set(21, u"DRAGONTEST")
                               .Set(31, kBarrowMusic)
                               .Text() +
                           MapRow(kHomeMap, 3, u"At home", u"home", 0).Text() +
                           MapRow(kManorMap, 3, u"At home", u"manor", 0).Text() +
                           MapRow(kFieldMap, kFieldMapText, u"Wolf Meadow", u"meadow", 0).Text() +
                           MapRow(kFerryMap, kFerryMapText, u"Ferry Bend", u"meadow", 0).Set(8, 62).Set(9, 75).Text() +
                           MapRow(kHallFieldMap, kHallFieldMapText, u"the hall's field", u"emberhall", 0).Text() +
                           MapRow(kBarrowMapNumber, 4, u"the barrow", u"barrow", 0)
                               .Set(7, kVillageMapNumber)
                               .Set(10, 0)
                               .Set(16, u"Barrow")
                               .Set(36, u"FALSE")
                               .Set(20, kBarrowDungeon)
                               .Set(21, u"PERSON")
                               .Set(31, kBarrowMusic)
                               .Text()) &&
                   SaveTable(u"NMap\\ContinentInfo.ndt",
                       u"// continents\r\n<data>\r\nname\tremark\tchat level\r\nHeartland\t-\t12\r\n<end>\r\n") &&
                   SaveRows(u"Village\\VillageInfo.ndt", u"village\tremark\tname\tnation\tused\ta\tb\tc\td\te",
                       Format(u"%d\tAshgrove\t1\tEUROPE\tTRUE\tTRUE\t0\tFALSE\t0\t0\r\n"
                              u"%d\tMillbrook\t2\tEUROPE\tTRUE\tTRUE\t0\tFALSE\t0\t0\r\n",
                           kAshgrove, kMillbrook));
        }
        DEMO_PART(Maps, WriteMaps);

        // What the book and the diary call a hunting ground. The meadow has a name for winter, when it is closed.
        bool WriteHuntingGrounds()
        {
            const auto row = [](int32_t nameText, int32_t map, bool isOpen)
            {
                constexpr int32_t columns = 45, firstMap = 6;
                TableRow ground(columns);
                // Columns 6 to 45 are room for forty maps. All are set to -1 before the first one
                // gets the ground's own map.
                for (int32_t place = firstMap; place <= columns; place++)
                    ground.Set(place, -1);
                return ground.Set(1, u"normal")
                    .Set(2, u"-")
                    .Set(3, nameText)
                    .Set(4, map)
                    .Set(5, isOpen ? u"TRUE" : u"FALSE")
                    .Set(firstMap, map)
                    .Text();
            };
            platform::MakeFolders(u"LANG\\eng\\NMap");
            // The meadow has two rows with the same map: text 9 names it closed, text 10 open.
            return SaveRows(u"LANG\\eng\\NMap\\HuntMapInfo.ndt", u"kind, remark, name, map, open, its maps",
                row(9, kFieldMap, false) + row(10, kFieldMap, true) + row(11, kFerryMap, true) +
                    row(12, kLakeMap, true) + row(1, kBarrowMapNumber, true));
        }
        DEMO_PART(HuntingGrounds, WriteHuntingGrounds);

        bool WriteNamedPlaces()
        {
            constexpr Point duels{ 246, 260 }; // where Quill trades for the league's points
            // A line holds name, number, map, x and y. The jar's portal is not put on the jar's
            // own place but 1 further in x and 2 further in y.
            return SaveTable(u"NMap\\MapPosInfo.ndt",
                Format(u"// places that other tables name\r\n[MAPPOSINFO_INDEX]\r\n"
                       u"MAP_POS_LOASHOP\t0\t%d\t%d\t%d\r\nMAP_POS_JARPORTAL\t1\t%d\t%d\t%d\r\n",
                    kVillageMapNumber, duels.x, duels.y, kMillbrookMap, kJarX + 1, kJarY + 2));
        }
        DEMO_PART(NamedPlaces, WriteNamedPlaces);
    }
}
