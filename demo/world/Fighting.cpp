// How the demo world's characters fight: their weapons, attacks and magic.
#include "demo/world/Fighting.h"

#include "demo/DemoPart.h"
#include "demo/TableText.h"
#include "demo/world/SoundEvents.h"

#include <algorithm>

namespace demo
{
    // One row of Magic.ndt for one grade, counted from 0. Power grows with the grade: a power of
    // 30 gives 30, 60 and 90 for grades 0 to 2. Mana is the same at each grade.
    std::u16string MagicRow(const Magic& magic, int32_t grade, FieldReach reach)
    {
        TableRow row(98);
        constexpr int32_t kFirstRaise = 26; // each with what a level adds, in tenths but for the first
        // Each raise takes two columns, its value and what a level adds. The raises 6, 4, 9, 3 of
        // MAGIC_BLESSOFLIFE fill columns 26 to 33 with 6, 0, 4, 11, 9, 12, 3, 13. A raise of 0
        // gets 0 for its growth too. No more than twelve raises fit, since column 51 is filled
        // below.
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

    // Describes how a magic looks when it is cast. The object is written twice, in columns 3 and
    // 4.
    std::u16string MagicLookRow(
        const char16_t* key, const char16_t* object, const char16_t* state, const char16_t* effect)
    {
        // The order matters: columns 12 and 19 first get "NULL" with the others and are then
        // overwritten by the effect and the state. Were the Fill moved to the end, it would wipe
        // both out.
        return TableRow(23)
            .Fill({ 5, 7, 8, 9, 10, 12, 14, 16, 19, 20, 21, 22, 23 }, u"NULL")
            .Fill({ 6, 11 }, u"FALSE")
            .Fill({ 13, 15, 17 }, u"CHAR")
            .Set(1, key)
            .Set(12, effect)
            .Set(18, u"RANGE")
            .Set(19, state)
            .Fill({ 3, 4 }, object)
            .Text();
    }

    // The span points into a static table, so it stays valid after the call. WriteMagic takes the
    // category of the first entry as that of flame, so the fireball has to stay in front.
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

    // Spells have the numbers 11 to 26. GetAllSkills puts them into one list with skills 1 to 3
    // and the gauge skill, 4, and all go into one index, so a new number must be free in all
    // three.
    std::span<const Spell> GetSpells()
    {
        // Short names that keep the table below readable. Here none is the word NULL as the tables
        // spell it, not a null pointer, so WriteMagic can view it as text and print it.
        static constexpr const char16_t *one = u"AT_GRID_ONE", *all = u"AT_GRID_ALL", *cross = u"AT_GRID_CROSS",
                                        *foe = u"ENEMY", *fire = u"CTGRY_FLAME", *storm = u"CTGRY_THUNDER",
                                        *blow = u"CTGRY_NORMAL", *none = u"NULL", *flies = u"OBJ_FIREBALL";
        static constexpr int32_t words = 48;
        static constexpr Spell kSpells[] = {
            { { 11, 111, { u"MAGIC_FIREBALL_14", 31, fire, foe, one, 8, 20 }, false, words }, u"OBJ_FIREBALL14", none,
                none, 2 },
            { { 12, 112, { u"MAGIC_STAMPEDE", 32, blow, foe, all, 12, 12 }, false, words }, u"OBJ_STAMPEDE", none, none,
                1, true },
            { { 13, 113, { u"MAGIC_RUSHATTACK", 33, blow, foe, one, 6, 22 }, false, words }, u"OBJ_RUSH" },
            { { 14, 114, { u"MAGIC_RAINOFFIRE1", 34, fire, foe, all, 14, 14 }, false, words }, u"OBJ_RAINOFFIRE1", none,
                none, 1, true },
            { { 15, 115, { u"MAGIC_RECALL", 35, blow, foe, one, 9, 10 }, false, words }, u"OBJ_RECALL", none, none, 1,
                false, true },
            { { 16, 116, { u"MAGIC_LIGHTNINGATK", 36, storm, foe, one, 7, 21 }, false, words }, flies,
                u"BULLET_LIGHTNING" },
            { { 17, 117, { u"MAGIC_FROSTAXE", 37, blow, foe, one, 7, 16 }, false, words }, flies, u"BULLET_FROSTAXE",
                u"FROSTAXE" },
            { { 18, 118, { u"MAGIC_POISONWEB1", 38, blow, foe, one, 7, 9 }, false, words }, flies, u"BULLET_WEB",
                u"ENTANGLE" },
            { { 19, 119, { u"MAGIC_FLAMEBLOW", 39, fire, foe, cross, 9, 15 }, false, words }, flies, u"BULLET_FLAME" },
            { { 20, 120, { u"MAGIC_EARTHNAIL", 40, blow, foe, one, 6, 17 }, false, words }, flies, u"BULLET_THORN" },
            { { 21, 121, { u"MAGIC_GUNFIRE", 41, blow, foe, one, 5, 18 }, false, words }, flies, u"BULLET_GUN" },
            { { 22, 122, { u"MAGIC_ORDERBOMB", 42, fire, foe, one, 8, 23 }, false, words }, flies, u"BULLET_CANNON" },
            { { 23, 123, { u"MAGIC_STONESWORD", 43, blow, foe, one, 6, 19 }, false, words }, flies,
                u"BULLET_STONEBOLT" },
            { { 24, 124, { u"MAGIC_SILENCE", 44, storm, foe, one, 5, 4 }, false, words }, u"OBJ_THUNDER", none,
                u"SILENCE" },
            { { 25, 125, { u"MAGIC_BLIZZARD", 45, storm, foe, all, 13, 13 }, false, words }, u"OBJ_THUNDER",
                u"SMOKE_BLIZZARD", none, 1, true },
            { { 26, 126, { u"MAGIC_BOOMERANG", 46, blow, foe, one, 5, 17 }, false, words }, flies, u"BULLET_SICKLE" },
        };
        return kSpells;
    }

    // The number must be that of a spell in the table, 11 to 26, because the result of the search
    // is used without a check. The reference stays valid, since it leads into the static table and
    // not into the temporary span.
    const Spell& FindSpell(int32_t number)
    {
        return *std::ranges::find(GetSpells(), number, [](const Spell& spell) { return spell.skill.number; });
    }

    // Returns copies in a fixed order: the three skills, the gauge skill, then the sixteen spells,
    // twenty in all. The rows of Magic.ndt and the skill index follow this order.
    std::vector<Skill> GetAllSkills()
    {
        // Two calls may supply the two ends of the range because both spans cover the same static
        // array.
        std::vector<Skill> all(GetSkills().begin(), GetSkills().end());
        all.push_back(GetGaugeSkill());
        for (const Spell& spell : GetSpells())
            all.push_back(spell.skill);
        return all;
    }

    // Kept out of GetSkills, so whoever walks only that list does not meet it; WriteMagic has to
    // add its look by hand. The gauge table there spells out SKILL_METEOR and MAGIC_METEOR, which
    // must follow the key below.
    const Skill& GetGaugeSkill()
    {
        static constexpr Skill kMeteor{ 4, 104, { u"MAGIC_METEOR", 4, u"CTGRY_FLAME", u"ENEMY", u"AT_GRID_ONE", 0, 90 },
            false, 24 };
        return kMeteor;
    }

    namespace
    {
        // Writes each attack twice from one list: its key and number into the index, its details
        // into the other table.
        bool WriteAttacks()
        {
            struct Attack
            {
                int32_t number;
                // The bullet comes last here so that only AT_BOW has to name one, though its
                // column in the table is the second. Weapons are the keys made by
                // WriteWeaponTypes, and BULLET_ARROW is defined by WriteBullets.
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

        // A weapon's number is its place in the list, from 1: SWD is 1, STF is 2 and KNU is 14. An
        // entry put in the middle would renumber all that follow. The codes get WPNTYPE_ in front,
        // which gives the keys WriteAttacks uses.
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

        // Gathers all texts first and saves them at the end. Looks are built apart for skills,
        // gauge skill and spells, because each gets its object in another way. Stats and index are
        // the same for all and come from GetAllSkills: twenty skills in three grades make sixty
        // rows of Magic.ndt.
        bool WriteMagic()
        {
            constexpr int32_t kGrades = 3;
            std::u16string rows, looks, numbers, skills, bullets, smokes;
            // A skill with the category of the first one gets the fireball object, any other the
            // thunder. So MAGIC_FIREBALL1 gets OBJ_FIREBALL, and both the lightning and the
            // blessing get OBJ_THUNDER.
            for (const Skill& skill : GetSkills())
                looks += MagicLookRow(skill.magic.key,
                    skill.magic.category == GetSkills()[0].magic.category ? u"OBJ_FIREBALL" : u"OBJ_THUNDER");
            looks += MagicLookRow(GetGaugeSkill().magic.key, u"OBJ_METEOR");
            for (const Spell& spell : GetSpells())
            {
                const char16_t* const key = spell.skill.magic.key;
                // The beginning of the carrier's name decides which table the spell joins.
                // BULLET_WEB puts MAGIC_POISONWEB1 among the bullets, and SMOKE_BLIZZARD puts
                // MAGIC_BLIZZARD among the smokes. A carrier of NULL joins neither, and such a
                // spell has only its look.
                const std::u16string_view carrier = spell.carrier;
                looks += MagicLookRow(key, spell.object, spell.state, u"EFT_SPELL_CAST");
                if (carrier.starts_with(u"BULLET"))
                    bullets += Format(u"%s\t%s\r\n", key, carrier);
                else if (carrier.starts_with(u"SMOKE"))
                    smokes += Format(u"%s\t%s\t%s\t400\t1.5\r\n", key, carrier, carrier);
            }
            for (const Skill& skill : GetAllSkills())
            {
                const Magic& magic = skill.magic;
                for (int32_t grade = 0; grade < kGrades; grade++)
                    rows += MagicRow(magic, grade);
                // Cuts the six letters of MAGIC_ and puts SKILL_ in their place: MAGIC_FIREBALL1
                // becomes SKILL_FIREBALL1. Every key therefore has to begin with MAGIC_, and
                // substr would throw on one shorter than six letters.
                const std::u16string code = u"SKILL_" + std::u16string(magic.key).substr(6);
                numbers += Format(u"%s\t%d\r\n", code, skill.number);
                skills += Format(u"%s\t0\t0\t%s\t%s\t%d\t0\t0\t0\t%d\t%d\r\n", code, code, magic.key, magic.nameText,
                    skill.descriptionText, 0);
            }
            // The rows of the three skills that fly or smoke are written out here and stand before
            // those gathered from the spells. The bullet and smoke names must be among those
            // WriteBullets lists. The first table that fails ends the chain.
            return SaveTable(u"Magic\\BattleGageSkillInfo.ndt",
                       Format(u"// skill, number, -, magic, what giving it up costs, -, picture, -\r\n"
                              u"[BATTLEGAGESKILLINFO]\r\nSKILL_METEOR\t%d\t1\tMAGIC_METEOR\t201\t2\tNULL\t0\t0\t0\r\n",
                           kGaugeSkill)) &&
                   SaveRows(u"Magic\\Magic.ndt", u"98 columns", rows) &&
                   SaveRows(u"Magic\\MagicAnimation.ndt", u"23 columns", looks) &&
                   SaveTable(u"Magic\\SkillInfoIndex.ndt",
                       u"// skills\r\n[SKILL_INDEX]\r\n" + numbers + u"[SKILLINFO_INDEX]\r\n" + skills) &&
                   SaveRows(u"Magic\\MagicFireBallInfo.ndt", u"magic\tbullet",
                       u"MAGIC_FIREBALL1\tBULLET_FIREBALL\r\n" + bullets) &&
                   SaveRows(u"Magic\\MagicThunderInfo.ndt", u"magic\tsmoke\ton a battlefield\tdelay\tsize",
                       u"MAGIC_LIGHTNING1\tSMOKE_LIGHTNING\tSMOKE_LIGHTNING\t250\t1\r\n"
                       u"MAGIC_BLESSOFLIFE\tSMOKE_HEAL\tSMOKE_HEAL\t500\t1\r\n" +
                           smokes);
        }
        DEMO_PART(Magic, WriteMagic);

        // What flies, and what it leaves in the air. Kinds whose model is not named here are the program's own.
        struct Smoke
        {
            const char16_t *name, *model;
            // Puts TERRAIN_Z instead of NULL into the second column of the smoke's row.
            bool isOnGround = false;
        };
        // A smoke's number is its place here, from 1. Bullets refer to smokes by that number, so
        // BURST must stay first and new kinds belong at the end. Several names may share a model.
        constexpr Smoke kSmokes[] = { { u"BURST", u"burst" }, { u"LIGHTNING", u"lightning", true },
            { u"HEAL", u"heal", true }, { u"DUST", u"dust", true }, { u"SNARE", u"snare" }, { u"FROST", u"frost" },
            { u"BLIZZARD", u"blizzard", true }, { u"GUN_FIRESHOT", u"flash" }, { u"GUNBULLET_EMPTY", u"flash" },
            { u"STONEBOLT1_EMPTY", u"dust" }, { u"STONEBOLT1_FIRE", u"dust", true },
            { u"STONEBOLT1_FIRESHOT", u"flash" }, { u"THORNSPIKE2_EMPTY", u"dust", true },
            { u"THORNSPIKE2_FIRE", u"dust", true }, { u"WEB_EMPTY", u"web", true }, { u"WEB2_EMPTY", u"web", true },
            { u"WEB_FIRE", u"flash" }, { u"FROSTAXE_HIT", u"flash" }, { u"FROSTAXE_FIRE", u"flash" },
            { u"FROSTAXE_GROUND", u"rime", true }, { u"CANNON_FIRESHOT", u"burst" }, { u"PERSONCANNON_HIT", u"burst" },
            { u"PERSONCANNON_HIT_ON_GROUND", u"dust", true }, { u"SAILVA2_HIT", u"flash" }, { u"FLAME_HIT", u"burst" },
            { u"FLAME_GROUND", u"embers", true }, { u"LIGHTNING_HIT", u"flash" },
            { u"LIGHTNING_GROUND", u"embers", true }, { u"LIGHTNING_HIT_ON_GROUND", u"embers", true },
            { u"DEATH_FX", u"dust", true } };

        struct Bullet
        {
            int32_t number; // the program asks for most by it
            const char16_t* name;
            // Without a model the bullet gets only its line in the index and no row in
            // BulletInfo.ndt, so the fields below then have no effect.
            const char16_t* model = nullptr;
            int32_t speed = 0, flags = 0, endSmoke = 0, sound = 0, course = 0;
            float size = 1;
        };
        // kBurstSmoke is the place of BURST in kSmokes and must move with it. kFromTheSky goes
        // into the flags, the last three into the course.
        constexpr int32_t kBurstSmoke = 1, kFromTheSky = 0x80, kStraight = 0, kThrown = 1, kFalling = 2;
        // Numbers are given, not counted, so the order is free and gaps are fine. The names have
        // to cover the carriers in GetSpells, such as BULLET_THORN, and the arrow of AT_BOW.
        constexpr Bullet kBullets[] = { { 1, u"ARROW", u"arrow", 25, 0, 0, kBowEvent, kThrown },
            { 3, u"FIREBALL", u"fireball", 14, 0, kBurstSmoke, kFireEvent, kThrown },
            { 23, u"TWIN", u"fireball", 40, 0, kBurstSmoke, kFireEvent, kThrown },
            { 45, u"METEOR", u"fireball", 40, kFromTheSky, kBurstSmoke, kFireEvent, kFalling, 2 },
            { 58, u"EMBER", u"fireball", 30, kFromTheSky, kBurstSmoke, kFireEvent, kStraight, 1.5f }, { 2, u"GUN" },
            { 11, u"FROSTAXE" }, { 17, u"CANNON" }, { 31, u"LIGHTNING" }, { 35, u"WEB" }, { 36, u"WEB2" },
            { 42, u"FLAME" }, { 44, u"THORN" }, { 50, u"STONEBOLT" }, { 51, u"SHOT" }, { 54, u"SICKLE" } };

        // Writes an index and a table of details for smokes and the same for bullets. Every smoke
        // is in both of its tables, but of the sixteen bullets only the five with a model have
        // details.
        bool WriteBullets()
        {
            // What a size of 1 stands for in the table. The size 1 itself is written as 0, while
            // the meteor's 2 becomes 0.05 and the ember's 1.5 becomes 0.0375.
            constexpr double commonSize = 0.025;
            std::u16string smokes, smokeRows, bullets, bulletRows;
            int32_t number = 0;
            for (const Smoke& smoke : kSmokes)
            {
                // The number is raised before it is printed, so the first smoke gets 1. That
                // leaves 0 for a bullet without a smoke at its end, such as the arrow.
                smokes += Format(u"SMOKE_%s\t%d\r\n", smoke.name, ++number);
                smokeRows += Format(u"SMOKE_%s\t%s\tNULL\tNModel\\Effect\\%s.nif\r\n", smoke.name,
                    smoke.isOnGround ? u"TERRAIN_Z" : u"NULL", smoke.model);
            }
            for (const Bullet& bullet : kBullets)
            {
                bullets += Format(u"BULLET_%s\t%d\r\n", bullet.name, bullet.number);
                if (bullet.model)
                    bulletRows +=
                        Format(u"BULLET_%s\t%d\t0\t0\t%d\t0\t0\t%d\tNModel\\Effect\\%s.nif\t0\t%d\t0\t%d\t%g\tNULL\r\n",
                            bullet.name, bullet.speed, bullet.flags, bullet.endSmoke, bullet.model, bullet.sound,
                            bullet.course, bullet.size == 1 ? 0 : double(bullet.size) * commonSize);
            }
            return SaveTable(u"LANG\\eng\\Smoke\\SmokeIndex.ndt", u"// smokes\r\n[SMOKE_INDEX]\r\n" + smokes) &&
                   SaveRows(u"LANG\\eng\\Smoke\\Smoke.ndt", u"name\ta\tb\tmodel", smokeRows) &&
                   SaveTable(u"LANG\\eng\\Smoke\\BulletIndex.ndt", u"// bullets\r\n[BULLET_INDEX]\r\n" + bullets) &&
                   SaveTable(u"LANG\\eng\\Smoke\\BulletInfo.ndt",
                       u"// key, speed, -, -, flags, -, -, smoke at the end, model, -, sounds, course, size, material\r\n"
                       u"[BULLET_INFO]\r\n" +
                           bulletRows);
        }
        DEMO_PART(Bullets, WriteBullets);
    }
}
