// What may stand in a town: a list, and a file for each kind of building.
#include "core/Format.h"
#include "demo/DemoPart.h"
#include "demo/SaveFile.h"

namespace demo
{
    namespace
    {
        // Each file is attempted even when one before it failed: the results gather in good, and
        // the list is saved before good is looked at.
        bool WriteBuildings()
        {
            // The ids are written out because they leap from 9 to 15; the place in this array
            // decides nothing but the order in the list.
            constexpr struct
            {
                const char* name;
                int32_t id, text; // of its name, in the Interface table
                const char* kind;
                int32_t price; // 0: nobody can build it
            } buildings[] = {
                { "CityHall", 1, 509, "RANKTYPE_CITYHALL", 0 },
                { "Bank", 2, 505, "RANKTYPE_BANK", 200'000 },
                { "Hospital", 3, 510, "RANKTYPE_HOSPITAL", 150'000 },
                { "WareHouse", 4, 1230, "RANKTYPE_WAREHOUSE", 120'000 },
                { "WarpStation", 5, 506, "RANKTYPE_WARPSTATION", 400'000 },
                { "Guild", 6, 512, "RANKTYPE_GUILD", 100'000 },
                { "Market", 7, 508, "RANKTYPE_MARKET", 180'000 },
                { "TradingPost", 8, 1564, "RANKTYPE_TRADINGPOST", 90'000 },
                { "BaterPost", 9, 1856, "RANKTYPE_BATERPOST", 60'000 },
                { "GuildHouse", 15, 1756, "RANKTYPE_GUILDHOUSE", 110'000 },
            };
            constexpr std::string_view sixLines = "//\r\n//\r\n//\r\n//\r\n//\r\n//\r\n";
            std::string list(sixLines);
            bool good = true;
            for (const auto& building : buildings)
            {
                list += Format("%s\r\n", building.name);
                // The name serves as folder and as file. The price decides a flag in both lines:
                // the bank gives "2 505 RANKTYPE_BANK 1" and "1 200000 1", the city hall with its
                // price of 0 gives "1 509 RANKTYPE_CITYHALL 0" and "1 0 0".
                good &= SaveFile(Format(u"StructureInfo\\%s\\%s.txt", building.name, building.name),
                    std::string(sixLines) + Format("%d %d %s %d\r\n1 %d %d\r\nNULL 0 0 0\r\n", building.id,
                                                building.text, building.kind, int32_t(building.price > 0),
                                                building.price, int32_t(building.price > 0)));
            }
            return SaveFile(u"StructureInfo\\StructureFilelist.txt", list) && good;
        }
        DEMO_PART(Buildings, WriteBuildings);
    }
}
