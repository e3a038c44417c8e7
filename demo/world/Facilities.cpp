// A first wall and tower for battlefields, and a first chair and house: what later grows into places to fight and live.
#include "core/Geometry.h"
#include "demo/DemoPart.h"
#include "demo/TableText.h"
#include "demo/world/Battlefield.h"
#include "demo/world/Planter.h"
#include "platform/File.h"

#include <string_view>

namespace demo
{
    namespace
    {
        // What stands on battlefields, and what is left of it.
        struct Building
        {
            // The key names the building in the index of kinds and in its own row. The flags go
            // into column 21 as they stand, several of them joined by a plus sign.
            const char16_t *key, *flags;
            // The kind ties three outputs together: the object's ID in ObjectDefines.xml, its
            // number in BF_ObjKindIndex.ndt and column 6 of its row. The index gives 1 and 2 to
            // the keep and the tower, so a building's kind has to be another number.
            int32_t kind, nameText; // in the table of battlefield objects
            // Used for the model as well as for columns 4 and 5 of the table, so both have the
            // same footprint.
            Size size;
            // Counted from kFirstThing, which WriteModels adds to get the doodad's number.
            Thing thing;
            const char* behavior;
            // Stays 0 for what is not laid from a thing; the two traps name theirs. It ends up in
            // column 23.
            int32_t madeOf = 0; // whose use lays it on the ground
        };
        constexpr Building kBuildings[] = {
            { u"OBJ_HUT", u"BUILDING+UPGRADE", kFieldHut, 61, { 4, 3 }, kStorehouse, "UPGRADE" },
            { u"OBJ_YARD", u"BUILDING+MAKE", kFieldYard, 62, { 3, 3 }, kCarpentersYard, "MAKE" },
            { u"OBJ_STAKES", u"BUILDING", kFieldStakes, 63, { 2, 1 }, kFence, "ATTACKOBSTACLE" },
            { u"OBJ_NET", u"NETTRAP", kFieldNet, 66, { 1, 1 }, kCrate, "TRAP", kNetThing },
            { u"OBJ_EMBERS", u"FIRETRAP", kFieldEmbers, 67, { 1, 1 }, kBarrel, "TRAP", kEmbersThing },
        };

        // Builds one XML text with a binding for each building and five states in each. The hut,
        // for example, gets the behavior UPGRADE, HoriSize 4 and VertSize 3.
        bool WriteModels()
        {
            std::string models = "<ObjectDefines>";
            for (const Building& building : kBuildings)
            {
                models += Format("<Binding Behavior=\"%s\"><Object ID=\"%d\" HoriSize=\"%d\" VertSize=\"%d\">",
                    building.behavior, building.kind, building.size.width, building.size.height);
                // The first four states show the building's own thing, and only END shows the
                // woodpile. The state is made a string_view for the test because comparing two
                // char pointers would compare addresses, not letters.
                for (const char* const state : { "BASE", "HALF", "FIRE", "HALFFIRE", "END" })
                    models += Format("<Subset State=\"%s\" Doodad=\"%d\"/>", state,
                        kFirstThing + uint32_t(std::string_view(state) == "END" ? kWoodpile : building.thing));
                models += "</Object></Binding>";
            }
            // The folder has to be there before the file, and && keeps that order and skips the
            // file if the folder fails.
            return platform::MakeFolders(u"NModel") &&
                   platform::WriteFile(u"NModel\\ObjectDefines.xml", models + "</ObjectDefines>");
        }

        // Writes a row for each of kHutWorks into a file named by kFieldUpgrades. That number must
        // not be 1, since WriteBattlefields writes 1.ndt in the same folder. The percentage
        // becomes a fraction by putting its two digits behind "0.": 5 gives 0.05 and 25 gives
        // 0.25. Without the padding 5 would read as one half, and 100 would come out as 0.100, so
        // it has to stay below 100.
        bool WriteHutWorks()
        {
            std::u16string rows;
            for (const FieldUpgrade& work : kHutWorks)
                rows += TableRow(26)
                            .Set(1, work.kind)
                            .Set(3, u"UPGRADE")
                            .Fill({ 4, 6, 8 }, u"NULL")
                            .Set(10, u"SOL")
                            .Set(11, u"JT_MELEE+JT_RANGE+JT_MAGIC")
                            .Set(12, work.level)
                            .Set(13, Format(u"0.%02d", work.percent).c_str())
                            .Set(15, work.steps)
                            .Set(18, work.price)
                            .Set(20, work.turns)
                            .Set(22, work.nameText)
                            .Set(24, work.icon)
                            .Text();
            return SaveRows(Format(u"NBattleField\\UpGradeData\\%d.ndt", kFieldUpgrades), u"26 columns", rows);
        }

        bool WriteBattlefields()
        {
            // A row for what is not in kBuildings. One size fills both width and height, so these
            // are square: the keep is 4 by 4, the tower 2 by 2. Column 6, the model's number, is
            // left unset here.
            const auto object = [](const char16_t* key, int32_t nameText, int32_t size, const char16_t* flags)
            {
                return TableRow(35)
                    .Set(1, key)
                    .Set(3, nameText)
                    .Set(4, size)
                    .Set(5, size)
                    .Set(7, u"AT_BOW")
                    .Set(18, u"True")
                    .Set(21, flags)
                    .Fill({ 26, 33 }, u"NULL")
                    .Text();
            };
            // A row in the same 26 columns as the hut's works. The level also sets the price, so
            // level 2 costs 2000 and level 9 costs 9000. Level 2 of DEFENCEUP_FAC asks for level 1
            // of the same kind, while "NULL" with 0 asks for nothing.
            const auto upgrade = [](const char16_t* kind, int32_t level, const char16_t* needed, int32_t neededLevel)
            {
                return TableRow(26)
                    .Set(1, kind)
                    .Set(3, u"MAIN")
                    .Set(4, needed)
                    .Set(5, neededLevel)
                    .Fill({ 6, 8 }, u"NULL")
                    .Set(10, u"SOL")
                    .Set(11, u"JT_MELEE+JT_RANGE")
                    .Set(12, level)
                    .Set(13, u"0.1")
                    .Set(18, 1000 * level)
                    .Text();
            };
            // Both texts grow in one pass over kBuildings, so the index and the rows list the same
            // keys.
            std::u16string keys, buildings;
            for (const Building& building : kBuildings)
            {
                keys += Format(u"%s\t%d\r\n", building.key, building.kind);
                buildings += TableRow(35)
                                 .Set(1, building.key)
                                 .Set(3, building.nameText)
                                 .Set(4, building.size.width)
                                 .Set(5, building.size.height)
                                 .Set(6, building.kind) // its model's number
                                 .Set(7, u"AT_BOW")
                                 .Set(21, building.flags)
                                 .Set(23, building.madeOf)
                                 .Fill({ 26, 33 }, u"NULL")
                                 .Text();
            }
            // Models and hut works come first, then the tables; the first failure ends the chain.
            // The products name OBJ_KEEP and OBJ_YARD by key, so a key changed in kBuildings or in
            // the index must be changed there too.
            return WriteModels() && WriteHutWorks() &&
                   SaveTable(u"NBattleField\\BF_ObjKindIndex.ndt",
                       u"// objects\r\n[OBJKIND_INDEX]\r\nOBJ_KEEP\t1\r\nOBJ_TOWER\t2\r\n" + keys) &&
                   SaveRows(u"NBattleField\\BattleFieldObjectInfo.ndt", u"35 columns",
                       object(u"OBJ_KEEP", 64, 4, u"BUILDING+MAIN+UPGRADE") +
                           object(u"OBJ_TOWER", 65, 2, u"GUARDTOWER") + object(u"OBJ_UNKNOWN", 0, 1, u"TREE") +
                           buildings) &&
                   SaveRows(u"NBattleField\\BF_ProductObjectInfo.ndt",
                       u"object\tkind\tx\ton\tx\tprice\tx\ttakes\tstone\tx",
                       u"OBJ_KEEP\tSWORDMAN1\tx\t1\t10\t500\t0\t1\t20\t0\r\nOBJ_KEEP\tARCHER1\tx\t2\t10\t500\t0\t1\t20\t0\r\n" +
                           Format(u"OBJ_YARD\tBFTREBUCHET1\tx\t1\t1\t%d\t0\t0\t0\t0\r\n", kFieldYardPrice)) &&
                   SaveRows(u"NBattleField\\BattleFieldHall.ndt", u"area\tname\tid\tmission\tflag\troom",
                       u"1\t495\t5\t90\t1\tGUILD\r\n2\t551\t6\t90\t0\tUNKNOWN\r\n") &&
                   SaveRows(u"NBattleField\\BF_DunUsePointInfo.ndt", u"kind\tx\tbase\tstep", u"3\tx\t100\t20\r\n") &&
                   SaveRows(u"NBattleField\\UpGradeData\\1.ndt", u"26 columns",
                       upgrade(u"DEFENCEUP_FAC", 1, u"NULL", 0) + upgrade(u"DEFENCEUP_FAC", 2, u"DEFENCEUP_FAC", 1) +
                           upgrade(u"DEFENCEUP_FAC", 9, u"NULL", 0)) &&
                   SaveRows(u"NBattleField\\BF_UnitRevision.ndt", u"entry\tlife\tdefence", u"0\t0\t0\r\n1\t-5\t10\r\n");
        }
        DEMO_PART(Battlefields, WriteBattlefields);
    }
}
