// What all characters of the demo world share: orders, colours of names, pictures of their states.
#include "demo/DemoPart.h"
#include "demo/TableText.h"
#include "demo/world/Fighting.h"

namespace demo
{
    namespace
    {
        // Numbers and pictures of what a squad can be told to do.
        bool SaveOrders()
        {
            static constexpr struct
            {
                int32_t number;
                const char16_t *key, *target;
                int32_t icon;
            } kOrders[] = { { 28, u"ORDER_MOVE", u"NOOBJECT", 2 }, { 30, u"ORDER_ATTACK", u"OBJECT1", 0 },
                { 32, u"ORDER_DEFEND", u"NOOBJECT", 3 }, { 41, u"ORDER_FLEE", u"NOOBJECT", 4 },
                { 42, u"ORDER_TAKE", u"OBJECT1", 1 } };
            constexpr int32_t kFirstSkillIcon = 12;
            // Two tables grow side by side. The first gives a key its number, the second describes
            // the order under the same key, so both loops add to both.
            std::u16string numbers = u"// orders\r\n[ORDER_INDEX]\r\n", rows;
            for (const auto& order : kOrders)
            {
                numbers += Format(u"%s\t%d\r\n", order.key, order.number);
                rows +=
                    Format(u"%s\tNORMAL\t%s\t0\t0\t0\tNULL\t0\t%d\tNULL\t-1\r\n", order.key, order.target, order.icon);
            }
            for (const Skill& skill : GetAllSkills())
            {
                // The order's key is made from the skill's own, while the magic column gets that
                // key without the prefix. Two skills with one key would give two orders of the
                // same name.
                const std::u16string key = u"ORDER_" + std::u16string(skill.magic.key);
                numbers += Format(u"%s\t%d\r\n", key, skill.order);
                // Skill number 1 gets picture 12. The remainder lets numbers beyond the count of
                // GetSkills() begin again there: with three skills in it, number 4 shares the
                // picture of number 1. GetSkills() must not be empty, as its size is the divisor,
                // and numbers have to begin at 1.
                rows += Format(u"%s\tMAGIC\tOBJECT1\t0\t0\t0\t%s\t0\t%d\tNULL\t-1\r\n", key, skill.magic.key,
                    kFirstSkillIcon + (skill.number - 1) % int32_t(GetSkills().size()));
            }
            return SaveTable(u"Order\\OrderIndex.ndt", numbers) &&
                   SaveRows(u"Order\\OrderInfo.ndt", u"order\ttype\ttarget\tc\ta\tb\tmagic\tsheet\tindex\tanimation\td",
                       rows);
        }

        // The tables are saved in turn and the first failure ends it, so those behind it are not
        // written.
        bool WriteCharacterTables()
        {
            // The monsters' ranges meet without gap or overlap from -200 to 200: a monster that is
            // 5 above the player falls between 4 and 9 and gets 255, 160, 70. Whoever moves one
            // bound has to move its neighbour in the next row too.
            return SaveOrders() &&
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
                       u"SILENCE\tx\t11\tEFT_STATUS_SILENCE\tNULL\t0\tNOMAGIC\r\n"
                       u"ENTANGLE\tx\t12\tNULL\tSMOKE_SNARE\t0\tNOATTACK\r\n"
                       u"FROSTAXE\tx\t14\tNULL\tSMOKE_FROST\t0\tNULL\r\n"
                       u"SYNCOPE\tx\t13\tEFT_SYNCOPE\tNULL\t1\tNOATTACK+NOMAGIC\r\n<end>\r\n") &&
                   SaveTable(u"LevelUpTable\\LevelUpLifeArt.ndt",
                       u"// life arts\r\n[Limit]\r\n10\t20\r\n[Data]\r\n"
                       u"1\t100\t1\t100\t1\t100\t1\t100\t1\t100\t1\r\n2\t300\t2\t300\t2\t300\t2\t300\t2\t300\t2\r\n");
        }
        DEMO_PART(Characters, WriteCharacterTables);
    }
}
