// A first wall and tower for battlefields, and a first chair and house: what later grows into places to fight and live.
#include "demo/DemoPart.h"
#include "demo/TableText.h"
#include "demo/world/Battlefield.h"
#include "platform/File.h"

namespace demo
{
    namespace
    {
        // The shepherds' hut on the wolves' meadow, and what is left of it.
        bool WriteHutModel()
        {
            constexpr std::string_view kModels =
                "<ObjectDefines><Binding Behavior=\"UPGRADE\"><Object ID=\"1\" HoriSize=\"4\" VertSize=\"3\">"
                "<Subset State=\"BASE\" Doodad=\"1003\"/><Subset State=\"HALF\" Doodad=\"1003\"/>"
                "<Subset State=\"FIRE\" Doodad=\"1003\"/><Subset State=\"HALFFIRE\" Doodad=\"1003\"/>"
                "<Subset State=\"END\" Doodad=\"1026\"/></Object></Binding></ObjectDefines>";
            return platform::MakeFolders(u"NModel") && platform::WriteFile(u"NModel\\ObjectDefines.xml", kModels);
        }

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
            const auto object = [](const char16_t* key, int32_t size, const char16_t* flags)
            {
                return TableRow(35)
                    .Set(1, key)
                    .Set(4, size)
                    .Set(5, size)
                    .Set(7, u"AT_BOW")
                    .Set(18, u"True")
                    .Set(21, flags)
                    .Fill({ 26, 33 }, u"NULL")
                    .Text();
            };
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
            const std::u16string hut = TableRow(35)
                                           .Set(1, u"OBJ_HUT")
                                           .Set(3, 61)
                                           .Set(4, 4)
                                           .Set(5, 3)
                                           .Set(6, 1)
                                           .Set(7, u"AT_BOW")
                                           .Set(21, u"BUILDING+UPGRADE")
                                           .Fill({ 26, 33 }, u"NULL")
                                           .Text();
            return WriteHutModel() && WriteHutWorks() &&
                   SaveTable(u"NBattleField\\BF_ObjKindIndex.ndt",
                       Format(u"// objects\r\n[OBJKIND_INDEX]\r\nOBJ_KEEP\t1\r\nOBJ_TOWER\t2\r\nOBJ_HUT\t%d\r\n",
                           kFieldHut)) &&
                   SaveRows(u"NBattleField\\BattleFieldObjectInfo.ndt", u"35 columns",
                       object(u"OBJ_KEEP", 4, u"BUILDING+MAIN+UPGRADE") + object(u"OBJ_TOWER", 2, u"GUARDTOWER") +
                           object(u"OBJ_UNKNOWN", 1, u"TREE") + hut) &&
                   SaveRows(u"NBattleField\\BF_ProductObjectInfo.ndt",
                       u"object\tkind\tx\ton\tx\tprice\tx\ttakes\tstone\tx",
                       u"OBJ_KEEP\tSWORDMAN1\tx\t1\t10\t500\t0\t1\t20\t0\r\nOBJ_KEEP\tARCHER1\tx\t2\t10\t500\t0\t1\t20\t0\r\n") &&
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
