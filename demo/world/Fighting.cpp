// How the demo world's characters fight: their weapons, attacks and magic.
#include "demo/world/Fighting.h"

#include "demo/DemoPart.h"
#include "demo/TableText.h"
#include "demo/world/SoundEvents.h"

namespace demo
{
    std::u16string MagicRow(const Magic& magic, int32_t grade, FieldReach reach)
    {
        TableRow row(98);
        constexpr int32_t kFirstRaise = 26; // each with what a level adds, in tenths but for the first
        for (int32_t i = 0; const int32_t raise : magic.raises)
        {
            row.Set(kFirstRaise + 2 * i, raise).Set(kFirstRaise + 2 * i + 1, raise && i ? 10 + i : 0);
            i++;
        }
        return row.Fill({ 15, 51, 62, 69, 74, 82 }, u"NULL")
            .Fill({ 64, 77, 78, 84 }, u"FALSE")
            .Set(1, magic.key)
            .Set(3, magic.nameText)
            .Set(4, grade)
            .Set(5, 10)
            .Set(8, u"ACTIVE")
            .Set(9, magic.category)
            .Set(10, magic.target)
            .Set(11, u"AT_REACH_2")
            .Set(12, magic.grid)
            .Set(17, magic.power * (grade + 1))
            .Set(18, 3)
            .Set(60, magic.mana)
            .Set(61, 1)
            .Set(68, reach.area)
            .Set(70, reach.range)
            .Text();
    }

    std::u16string MagicLookRow(const char16_t* key, const char16_t* object)
    {
        return TableRow(23)
            .Fill({ 5, 7, 8, 9, 10, 12, 14, 16, 19, 20, 21, 22, 23 }, u"NULL")
            .Fill({ 6, 11 }, u"FALSE")
            .Fill({ 13, 15, 17 }, u"CHAR")
            .Set(1, key)
            .Set(18, u"RANGE")
            .Fill({ 3, 4 }, object)
            .Text();
    }

    std::span<const Skill> GetSkills()
    {
        static constexpr Skill kSkills[] = {
            { 1, 101, { u"MAGIC_FIREBALL1", 1, u"CTGRY_FLAME", u"ENEMY", u"AT_GRID_ONE", 10, 30 }, false, 21 },
            { 2, 102, { u"MAGIC_LIGHTNING1", 2, u"CTGRY_THUNDER", u"ENEMY", u"AT_GRID_ONE", 18, 45 }, false, 22 },
            { 3, 103, { u"MAGIC_BLESSOFLIFE", 3, u"CTGRY_DEVINE", u"HEAL", u"AT_GRID_ONE", 12, 40, { 6, 4, 9, 3 } },
                true, 23 },
        };
        return kSkills;
    }

    const Skill& GetGaugeSkill()
    {
        static constexpr Skill kMeteor{ 4, 104, { u"MAGIC_METEOR", 4, u"CTGRY_FLAME", u"ENEMY", u"AT_GRID_ONE", 0, 90 },
            false, 24 };
        return kMeteor;
    }

    namespace
    {
        bool WriteAttacks()
        {
            struct Attack
            {
                int32_t number;
                const char16_t *key, *range, *reach, *grid, *weapon, *bullet = u"NULL";
            };
            constexpr Attack kAttacks[] = {
                { 1, u"AT_SWORD", u"AT_RANGE_MELEE", u"AT_REACH_0", u"AT_GRID_ONE", u"WPNTYPE_SWD" },
                { 2, u"AT_SPEAR", u"AT_RANGE_MELEE", u"AT_REACH_1", u"AT_GRID_STTWO", u"WPNTYPE_SPR" },
                { 3, u"AT_BOW", u"AT_RANGE_RANGE", u"AT_REACH_2", u"AT_GRID_ONE", u"WPNTYPE_BOW", u"BULLET_ARROW" },
                { 4, u"AT_GUN", u"AT_RANGE_RANGE", u"AT_REACH_2", u"AT_GRID_LINE", u"WPNTYPE_GUN" },
                { 5, u"AT_STAFF", u"AT_RANGE_MAGIC", u"AT_REACH_2", u"AT_GRID_CROSS", u"WPNTYPE_STF" },
                { 6, u"AT_BITE", u"AT_RANGE_MELEE", u"AT_REACH_0", u"AT_GRID_ONE", u"WPNTYPE_SWD" },
            };
            std::u16string index = u"// attack types\r\n[ATTACKTYPE_INDEX]\r\n", rows;
            for (const Attack& attack : kAttacks)
            {
                index += Format(u"%s\t%d\r\n", attack.key, attack.number);
                rows += Format(u"%s\t%s\t%s\t%s\t%s\t%s\r\n", attack.key, attack.bullet, attack.range, attack.reach,
                    attack.grid, attack.weapon);
            }
            return SaveRows(u"CharInfo\\AttackType.ndt", u"key\tbullet\trange\treach\tgrid\tweapon", rows) &&
                   SaveTable(u"CharInfo\\AttackTypeIndex.ndt", index);
        }
        DEMO_PART(Attacks, WriteAttacks);

        bool WriteWeaponTypes()
        {
            constexpr const char16_t* kWeapons[][2] = { { u"SWD", u"Sword" }, { u"STF", u"Staff" }, { u"AXE", u"Axe" },
                { u"SPR", u"Spear" }, { u"GUN", u"Gun" }, { u"BOW", u"Bow" }, { u"CAN", u"Cannon" },
                { u"GTR", u"Guitar" }, { u"SAW", u"Saw" }, { u"DBLSWD", u"Two swords" }, { u"LTNSTF", u"Storm staff" },
                { u"WHIP", u"Whip" }, { u"SHBOW", u"Hero's bow" }, { u"KNU", u"Knuckles" } }; // as the game counts them
            std::u16string rows;
            int32_t number = 0;
            for (const auto& [code, name] : kWeapons)
                rows += Format(u"%d\tWPNTYPE_%s\t%s\t0\r\n", ++number, code, name);
            return SaveRows(u"LANG\\eng\\CharInfo\\WpnType.ndt", u"number\tkey\tname\ttext", rows) &&
                   SaveRows(u"CharInfo\\EscapeRate.ndt", u"number\tkey\trate\tremark",
                       u"1\tESCAPE_EASY\t80\t-\r\n2\tESCAPE_HARD\t30\t-\r\n");
        }
        DEMO_PART(WeaponTypes, WriteWeaponTypes);

        bool WriteMagic()
        {
            constexpr int32_t kGrades = 3;
            std::u16string rows, looks, numbers, skills;
            std::vector<Skill> all(GetSkills().begin(), GetSkills().end());
            all.push_back(GetGaugeSkill());
            for (const Skill& skill : all)
            {
                const Magic& magic = skill.magic;
                for (int32_t grade = 0; grade < kGrades; grade++)
                    rows += MagicRow(magic, grade);
                looks += MagicLookRow(
                    magic.key, magic.category == GetSkills()[0].magic.category ? u"OBJ_FIREBALL" : u"OBJ_THUNDER");
                const std::u16string code = u"SKILL_" + std::u16string(magic.key).substr(6);
                numbers += Format(u"%s\t%d\r\n", code, skill.number);
                skills += Format(u"%s\t0\t0\t%s\t%s\t%d\t0\t0\t0\t%d\t%d\r\n", code, code, magic.key, magic.nameText,
                    skill.descriptionText, 0);
            }
            return SaveTable(u"Magic\\BattleGageSkillInfo.ndt",
                       Format(u"// skill, number, -, magic, what giving it up costs, -, picture, -\r\n"
                              u"[BATTLEGAGESKILLINFO]\r\nSKILL_METEOR\t%d\t1\tMAGIC_METEOR\t201\t2\tNULL\t0\t0\t0\r\n",
                           kGaugeSkill)) &&
                   SaveRows(u"Magic\\Magic.ndt", u"98 columns", rows) &&
                   SaveRows(u"Magic\\MagicAnimation.ndt", u"23 columns", looks) &&
                   SaveTable(u"Magic\\SkillInfoIndex.ndt",
                       u"// skills\r\n[SKILL_INDEX]\r\n" + numbers + u"[SKILLINFO_INDEX]\r\n" + skills) &&
                   SaveRows(u"Magic\\MagicFireBallInfo.ndt", u"magic\tbullet",
                       u"MAGIC_FIREBALL1\tBULLET_FIREBALL\r\nMAGIC_METEOR\tBULLET_FIREBALL\r\n") &&
                   SaveRows(u"Magic\\MagicThunderInfo.ndt", u"magic\tsmoke\ton a battlefield\tdelay\tsize",
                       u"MAGIC_LIGHTNING1\tSMOKE_LIGHTNING\tSMOKE_LIGHTNING\t250\t1\r\n"
                       u"MAGIC_BLESSOFLIFE\tSMOKE_HEAL\tSMOKE_HEAL\t500\t1\r\n");
        }
        DEMO_PART(Magic, WriteMagic);

        // What flies, and what it leaves in the air.
        bool WriteBullets()
        {
            return SaveTable(u"LANG\\eng\\Smoke\\SmokeIndex.ndt",
                       u"// smokes\r\n[SMOKE_INDEX]\r\nSMOKE_BURST\t1\r\nSMOKE_LIGHTNING\t2\r\nSMOKE_HEAL\t3\r\n"
                       u"SMOKE_DUST\t4\r\n") &&
                   SaveRows(u"LANG\\eng\\Smoke\\Smoke.ndt", u"name\ta\tb\tmodel",
                       u"SMOKE_BURST\tNULL\tNULL\tNModel\\Effect\\burst.nif\r\n"
                       u"SMOKE_LIGHTNING\tTERRAIN_Z\tNULL\tNModel\\Effect\\lightning.nif\r\n"
                       u"SMOKE_HEAL\tTERRAIN_Z\tNULL\tNModel\\Effect\\heal.nif\r\n"
                       u"SMOKE_DUST\tTERRAIN_Z\tNULL\tNModel\\Effect\\dust.nif\r\n") &&
                   SaveTable(u"LANG\\eng\\Smoke\\BulletIndex.ndt",
                       u"// bullets\r\n[BULLET_INDEX]\r\nBULLET_ARROW\t1\r\nBULLET_FIREBALL\t3\r\n") &&
                   SaveTable(u"LANG\\eng\\Smoke\\BulletInfo.ndt",
                       u"// key, speed, -, -, flags, -, -, smoke at the end, model, -, sounds, course, size, material\r\n"
                       u"[BULLET_INFO]\r\n" +
                           Format(
                               u"BULLET_ARROW\t25\t0\t0\t0\t0\t0\t0\tNModel\\Effect\\arrow.nif\t0\t%d\t0\t1\t0\tNULL\r\n"
                               u"BULLET_FIREBALL\t14\t0\t0\t0\t0\t0\t1\tNModel\\Effect\\fireball.nif\t0\t%d\t0\t1\t0\tNULL\r\n",
                               kBowEvent, kFireEvent));
        }
        DEMO_PART(Bullets, WriteBullets);
    }
}
