// A first wall and tower for battlefields, and a first chair and house: what later grows into places to fight and live.
#include "demo/DemoPart.h"
#include "demo/TableText.h"

namespace demo
{
    namespace
    {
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
            return SaveTable(u"NBattleField\\BF_ObjKindIndex.ndt",
                       u"// objects\r\n[OBJKIND_INDEX]\r\nOBJ_KEEP\t1\r\nOBJ_TOWER\t2\r\n") &&
                   SaveRows(u"NBattleField\\BattleFieldObjectInfo.ndt", u"35 columns",
                       object(u"OBJ_KEEP", 4, u"BUILDING+MAIN+UPGRADE") + object(u"OBJ_TOWER", 2, u"GUARDTOWER") +
                           object(u"OBJ_UNKNOWN", 1, u"TREE")) &&
                   SaveRows(u"NBattleField\\BF_ProductObjectInfo.ndt",
                       u"object\tkind\tx\ton\tx\tprice\tx\ttakes\tstone\tx",
                       u"OBJ_KEEP\tSWORDMAN1\tx\t1\t10\t500\t0\t1\t20\t0\r\nOBJ_"
                       u"KEEP\tARCHER1\tx\t2\t10\t500\t0\t1\t20\t0\r\n") &&
                   SaveRows(u"NBattleField\\BattleFieldHall.ndt", u"a\tb\tid\tc\tflag\troom",
                       u"0\t0\t5\t0\t1\tGUILD\r\n0\t0\t6\t0\t0\tUNKNOWN\r\n") &&
                   SaveRows(u"NBattleField\\BF_DunUsePointInfo.ndt", u"kind\tx\tbase\tstep", u"3\tx\t100\t20\r\n") &&
                   SaveRows(u"NBattleField\\UpGradeData\\1.ndt", u"26 columns",
                       upgrade(u"DEFENCEUP_FAC", 1, u"NULL", 0) + upgrade(u"DEFENCEUP_FAC", 2, u"DEFENCEUP_FAC", 1) +
                           upgrade(u"DEFENCEUP_FAC", 9, u"NULL", 0)) &&
                   SaveRows(u"NBattleField\\BF_UnitRevision.ndt", u"entry\tdefence\tlife", u"0\t0\t0\r\n1\t10\t-5\r\n");
        }
        DEMO_PART(Battlefields, WriteBattlefields);

        bool WriteHousing()
        {
            return SaveTable(u"Item\\HousingMovingInfoData.ndt",
                u"// moving\r\n[MovingNeedStone]\r\nHOUSE\tMANSION\t10\t301\r\n[MovingInfo]\r\n"
                u"1\tx\tHOUSE\t1\t0\t0\t0\t0\t0\r\n2\tx\tMANSION\t1\t0\t0\t0\t0\t0\r\n3\tx\tCASTLE\t1\t0\t0\t0\t"
                u"0\t0\r\n");
        }
        DEMO_PART(Housing, WriteHousing);
    }
}
