// What all characters of the demo world share: orders, colours of names, pictures of their states.
#include "demo/DemoPart.h"
#include "demo/TableText.h"

namespace demo
{
    namespace
    {
        bool WriteCharacterTables()
        {
            return SaveTable(u"Order\\OrderIndex.ndt",
                       u"// orders\r\n[ORDER_INDEX]\r\nORDER_MOVE\t1\r\nORDER_ATTACK\t2\r\nORDER_WAIT\t3\r\n") &&
                   SaveTable(u"Order\\OrderInfo.ndt",
                       u"// orders\r\n<data>\r\norder\ttype\ttarget\tc\ta\tb\tmagic\tsheet\tindex\tanimation\td\r\n"
                       u"ORDER_MOVE\tNORMAL\tNOOBJECT\t0\t0\t0\tNULL\t0\t1\tNULL\t0\r\n"
                       u"ORDER_ATTACK\tNORMAL\tOBJECT1\t0\t0\t0\tNULL\t0\t2\tNULL\t0\r\n"
                       u"ORDER_WAIT\tNORMAL\tNOOBJECT\t0\t0\t0\tNULL\t0\t3\tNULL\t0\r\n<end>\r\n") &&
                   SaveTable(u"CharInfo\\CharNameColor.ndt",
                       u"// colours of names, then of monsters by how much they are above the player\r\n<data>\r\n"
                       u"name\tred\tgreen\tblue\r\n"
                       u"UserColor\t255\t255\t255\r\nNPCColor\t120\t230\t120\r\nSolColor\t170\t210\t255\r\n"
                       u"HuntSolColor\t150\t170\t220\r\nBattleGroundRedTeamColor\t255\t90\t80\r\n"
                       u"BattleGroundBlueTeamColor\t90\t140\t255\r\nNULL\t0\t0\t0\r\n"
                       u"-\r\nlowest\thighest\tred\tgreen\tblue\r\n"
                       u"-200\t-11\t150\t150\t150\r\n-10\t-4\t120\t220\t120\r\n-3\t3\t255\t240\t160\r\n"
                       u"4\t9\t255\t160\t70\r\n10\t200\t255\t70\t60\r\n<end>\r\n") &&
                   SaveTable(u"CharInfo\\BonusLightningAdvent.ndt",
                       u"// ordinary, special\r\n<data>\r\n1\t2\tattack\tdefence\tmagic\tpower\r\n"
                       u"0\t0\t10\t5\t5\t2\r\n0\t0\t5\t2\t2\t1\r\n<end>\r\n") &&
                   SaveTable(u"Magic\\PicStatusInfo.ndt",
                       u"// states\r\n<data>\r\nstatus\tremark\ttext\teffect\tsmoke\tvalue\tbehaviour\r\n"
                       u"SILENCE\tx\t11\tNULL\tNULL\t0\tNOMAGIC\r\nENTANGLE\tx\t12\tNULL\tNULL\t0\tNOATTACK\r\n<end>"
                       u"\r\n") &&
                   SaveTable(u"LevelUpTable\\LevelUpLifeArt.ndt",
                       u"// life arts\r\n[Limit]\r\n10\t20\r\n[Data]\r\n"
                       u"1\t100\t1\t100\t1\t100\t1\t100\t1\t100\t1\r\n2\t300\t2\t300\t2\t300\t2\t300\t2\t300\t2\r\n") &&
                   SaveTable(u"LANG\\eng\\Command\\GMCommandInfo.ndt",
                       u"// commands\r\n<data>\r\ncommand\tlevel\ttool\texplain\texample\tusable\tvalue\r\n"
                       u"where\tGAMEMASTER_LV0+DEVELOPER_LEVEL\tNULL\t1\t2\tTRUE\t0\r\n<end>\r\n");
        }
        DEMO_PART(Characters, WriteCharacterTables);
    }
}
