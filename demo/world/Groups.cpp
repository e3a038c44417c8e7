// Where the beasts live: the server puts them there, the client's books tell of it.
#include "demo/DemoPart.h"
#include "demo/TableText.h"
#include "demo/world/Packs.h"

namespace demo
{
    // Writes one row of 25 columns for each of kPacks, with its map, place, kind, count and level.
    static bool WriteGroups()
    {
        constexpr int32_t columns = 25;
        std::u16string rows;
        // Groups are numbered from 1 in the order of kPacks, so a pack put in between gives all
        // later ones a new number. New packs at the end leave the others as they are.
        int32_t number = 0;
        for (const Pack& pack : kPacks)
            rows += TableRow(columns)
                        .Set(1, pack.map)
                        .Set(2, ++number)
                        .Set(3, 1)
                        .Set(4, pack.x)
                        .Set(5, pack.y)
                        .Set(6, 1)
                        .Set(21, pack.kind)
                        .Set(22, u"-")
                        .Set(23, pack.count)
                        .Set(25, pack.level)
                        .Text();
        return SaveTable(u"npcgroup\\NPCGroupInfo.ndt", u"// groups\r\n[NPCGroupFileData]\r\n" + rows);
    }
    DEMO_PART(Groups, WriteGroups);
}
