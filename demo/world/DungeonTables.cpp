/*
 * Writes the tables of the barrow: who lives there as a binary file of fixed size, and its gates
 * and ways of visiting it as text. WriteInhabitants puts the packs of that map into a zeroed
 * buffer by offset, while GateRow and WorldBossGroup only compose rows. WriteDungeonTables saves
 * all in turn and stops at the first failure.
 */
#include "core/Format.h"
#include "demo/DemoPart.h"
#include "demo/SaveFile.h"
#include "demo/TableText.h"
#include "demo/world/Barrow.h"
#include "demo/world/MapWays.h"
#include "demo/world/Packs.h"
#include "game/world/cltMapCommon.h"

#include <cstring>

namespace demo
{
    namespace
    {
        // Who lives there, for the books of monsters: 50 groups, 200 places, the dungeon's number.
        bool WriteInhabitants()
        {
            // Fifty groups of 3800 bytes fill the 190,000 behind the first 32, and their count
            // follows. The places begin at 190,040 with a count of two bytes; 200 of ten bytes end
            // at 192,042, just before the number. A 51st pack would overwrite the counts, and a
            // pack may have nine members at most, as levels begin at 36.
            constexpr size_t kFile = 192'048, kData = 32, kGroup = 3800, kLevels = 36, kGroups = kData + 190'000,
                             kPlaces = kData + 190'008, kNumber = 192'044;
            std::string bytes(kFile, '\0');
            // The type of the value decides how many bytes are written, hence the casts below.
            // Nothing checks the offset.
            const auto put = [&](size_t at, auto value) { std::memcpy(&bytes[at], &value, sizeof value); };
            int16_t count = 0;
            for (const Pack& pack : kPacks)
            {
                if (pack.map != kBarrowMapNumber)
                    continue;
                // The third pack, with count at 2, has its group at 7632 and its place at 190,062.
                const size_t group = kData + size_t(count) * kGroup, place = kPlaces + 2 + 10 * size_t(count);
                for (int32_t member = 0; member < pack.count; member++)
                {
                    put(group + 4 * size_t(member), pack.kind);
                    put(group + kLevels + 2 * size_t(member), int16_t(pack.level));
                }
                // Every group stands in one place, so the same count numbers both.
                put(place, count);
                put(place + 2, pack.x);
                put(place + 4, pack.y);
                count++;
            }
            // The counts can be written only now, when the packs of other maps have been left out.
            put(kGroups, count);
            put(kPlaces, count);
            put(4, int32_t(count));
            put(8, int32_t(kFile));
            put(kNumber, int16_t(kBarrowDungeon));
            return SaveFile(u"Indun\\IndunFileList.txt", "//\r\n//\r\n//\r\n//\r\n//\r\n//\r\nBarrow\r\n") &&
                   SaveFile(u"Indun\\Barrow.dat", bytes);
        }

        // A gate leads one way: columns 4 to 7 tell where it stands, 8 to 11 where one arrives.
        // The way back needs a row of its own with the maps exchanged.
        std::u16string GateRow(int32_t number, int32_t fromMap, const BarrowDoor& door, int32_t toMap)
        {
            // Maps other than the barrow's belong to no dungeon and give 0.
            const auto dungeonOf = [](int32_t map) { return map == kBarrowMapNumber ? kBarrowDungeon : 0; };
            return TableRow(24)
                .Fill({ 15, 18, 20, 24 }, u"FALSE")
                .Fill({ 19, 21, 22 }, u"NULL")
                .Set(1, number)
                .Set(2, number)
                .Set(3, kGateObject)
                .Set(4, fromMap)
                .Set(5, dungeonOf(fromMap))
                .Set(6, door.x)
                .Set(7, door.y)
                .Set(8, toMap)
                .Set(9, dungeonOf(toMap))
                .Set(10, door.arrivalX)
                .Set(11, door.arrivalY)
                .Set(13, u"ALL")
                .Text();
        }

        // The king below the hill is the enemy of the whole world.
        std::u16string WorldBossGroup()
        {
            std::u16string steps;
            // Ten rows from 90 to 900; the last equals the 900 in the line of AVALON.
            for (int32_t step = 1; step <= 10; step++)
                steps += Format(u"0\t0\t0\t0\t0\t%d\r\n", step * 90);
            return Format(
                u"-\r\nAVALON\t4\tFALSE\t900\t0\tTRUE\tDUI/Demo/Barrow.tga\r\n-\r\n-\r\n%s-\t-\t1\r\n-\r\n%d\tNONE\tTRUE\t0\t0\r\n-\t-\t0\r\n-\r\n-\r\n",
                steps, kBarrowDungeon);
        }

        bool WriteDungeonTables()
        {
            std::u16string ways;
            // These gates are numbered upwards from kFirstWayGate and share a table with the two
            // of the barrow, so the numbers must not meet.
            for (int32_t number = kFirstWayGate; const MapWay& way : kMapWays)
                ways += GateRow(number++, way.from, way.door, way.to);
            return WriteInhabitants() &&
                   SaveRows(u"NMap\\GateInfo.ndt", u"24 columns",
                       GateRow(kBarrowGateIn, kVillageMapNumber, kBarrowEntrance, kBarrowMapNumber) +
                           GateRow(kBarrowGateOut, kBarrowMapNumber, kBarrowExit, kVillageMapNumber) + ways) &&
                   SaveTable(u"LANG\\eng\\NMap\\PersonIndunInfo.ndt",
                       Format(
                           u"// dungeons for one person\r\n[PERSONINDUNINFO]\r\nSECRET\t4\t900\t0\t1\tDUI/Demo/Barrow.tga\t0\t%d\tNONE\tALLKILL\r\n[REWARDTABLE]\r\nSECRET\t0\t0\t1\t1\r\n",
                           kBarrowDungeon)) &&
                   SaveRows(u"LANG\\eng\\NMap\\GuildIndunInfo.ndt", u"groups of dungeons", WorldBossGroup()) &&
                   SaveRows(u"NMap\\RaidGroupIndunInfo.ndt", u"dungeons for raid groups",
                       Format(
                           u"-\r\nKOYOTE\r\n-\r\n0\t4\t900\t0\tTRUE\tDUI/Demo/Barrow.tga\r\n-\r\n0\r\n-\r\n%d\tNONE\r\nBOSSKILL\r\n-\r\n",
                           kBarrowDungeon)) &&
                   SaveTable(u"LANG\\eng\\NMap\\PersonIndunNationInfo.ndt",
                       u"// those that are open\r\n[PERSONINDUNINFO]\r\nSECRET\t1\r\n");
        }
        DEMO_PART(DungeonTables, WriteDungeonTables);
    }
}
