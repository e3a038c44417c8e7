// Who lives in the demo world: the hero's kind and the villagers', with what the tables say of them.
#include "core/Utf.h"
#include "demo/DemoPart.h"
#include "demo/TableText.h"
#include "demo/world/Battlefield.h"
#include "demo/world/Corps.h"
#include "demo/world/DavLeague.h"
#include "demo/world/Fighting.h"
#include "demo/world/Heroes.h"
#include "demo/world/People.h"

#include <algorithm>
#include <utility>

namespace demo
{
    // The width of a kind's row and the number of headings above it. Both must use it, or headings
    // and values would no longer stand over each other.
    static constexpr int32_t kColumns = 101;

    // Whatever is not a bow, gun or staff counts as melee, so the bite of foxes and wolves needs
    // no case of its own.
    static const char16_t* AttackClass(std::u16string_view attack)
    {
        return attack == u"AT_BOW" || attack == u"AT_GUN" ? u"JT_RANGE"
               : attack == u"AT_STAFF"                    ? u"JT_MAGIC"
                                                          : u"JT_MELEE";
    }

    // The order matters: WriteEquipTypes numbers its rows by it, from 1 for SWORD to 5 for STAFF.
    // A new weapon put in the middle would renumber those behind it. The words must match what
    // follows AT_ in a kind's attack, as EquipKey looks them up here.
    constexpr std::u16string_view kWeapons[] = { u"SWORD", u"SPEAR", u"BOW", u"GUN", u"STAFF" };

    // Drops the three characters of "AT_" and keeps the rest if it is a known weapon: AT_SWORD
    // gives EQUIP_SWORD, whose row WriteEquipTypes writes. AT_BITE gives NULL, as nobody can hold
    // a bite. An attack shorter than three characters would make substr throw.
    static std::u16string EquipKey(std::u16string_view attack) // "AT_SWORD"
    {
        const std::u16string_view weapon = attack.substr(3);
        return std::ranges::count(kWeapons, weapon) ? Format(u"EQUIP_%s", weapon) : u"NULL";
    }

    // On battlefields: steps, least and greatest reach, sight, and the attack.
    static void SetFieldColumns(TableRow& row, std::u16string_view attack)
    {
        // The four values fill columns 65 to 68, and the attack goes into 70; column 69 is left
        // alone.
        constexpr int32_t kFirst = 65, kAttack = 70;
        const bool shoots = attack == u"AT_BOW" || attack == u"AT_GUN", casts = attack == u"AT_STAFF";
        // A bow or gun gives 5, 2, 6, 10: it walks less and cannot hit the tile next to it. A
        // staff gives 5, 1, 4, 10, and everything else 6, 1, 1, 10.
        const std::array values = { shoots || casts ? 5 : 6, shoots ? 2 : 1, shoots ? 6 : casts ? 4 : 1, 10 };
        for (size_t i = 0; i < values.size(); i++)
            row.Set(kFirst + int32_t(i), values[i]);
        // Unlike EquipKey, this takes any attack, so a fox gets BF_ATTACKTYPE_BITE.
        row.Set(kAttack, Format(u"BF_ATTACKTYPE_%s", attack.substr(3)).c_str());
    }

    // What rolls or swims there is larger than people, and has a pace of its own.
    static void SetCraftColumns(TableRow& row, std::u16string_view code)
    {
        // Writes over columns that other code has already filled: 65 to 68 from SetFieldColumns
        // and the size in 71 and 72 from KindRow. It must therefore run after both, or the general
        // values would win.
        constexpr int32_t kFirst = 65, kSize = 71;
        const auto craft = std::ranges::find(kFieldCrafts, code, &FieldCraft::code);
        // Most kinds are people or beasts and keep the values that they have.
        if (craft == std::end(kFieldCrafts))
            return;
        const std::array values = { craft->steps, craft->near, craft->far, craft->sight };
        for (size_t i = 0; i < values.size(); i++)
            row.Set(kFirst + int32_t(i), values[i]);
        row.Set(kSize, craft->size).Set(kSize + 1, craft->size);
    }

    // Builds one line of the table of kinds. General values come first and special ones later,
    // since the last one to write a column decides it. Some columns depend on the flags, which are
    // searched as text, so the spelling and the order of the flags in a kind matter.
    std::u16string KindRow(const Kind& kind)
    {
        constexpr int32_t kGender = 5, kNearRange = 25, kFarRange = 26, kMinDamage = 27, kMaxDamage = 28, kDefence = 29,
                          kFirstStat = 38, kLevel = 43, kAttackClass = 44, kGrade = 45, kMinEnergy = 46,
                          kMaxEnergy = 47, kMagicDefence = 49, kExpTable = 51, kCarriesWeapon = 23, kWeaponFolder = 57;
        // May stand anywhere among the flags. It gives the kind a class of its own in column 10
        // and the corps' table of experience.
        const bool isOfCorps = std::u16string_view(kind.flags).find(u"CORPSSOL") != std::u16string_view::npos;
        TableRow row(kColumns);
        // For strength and dexterity 0 means that the kind has no talent of its own and takes the
        // common value. Defence has no such rule and is written as it is, even when it is 0.
        const auto& [strength, dexterity, defence] = kind.talents;
        // The order of these three steps must stay: the attack gives common values, the kind's
        // cells its size, and a craft then replaces both.
        SetFieldColumns(row, kind.attack);
        row.Set(71, kind.cells).Set(72, kind.cells);
        SetCraftColumns(row, kind.code);
        // USERCHAR must be the last flag, as only the end of the text is looked at. HEROWSWD1 has
        // it but names NULL as its weapon, so its column 23 is 0 and its weapon folder is empty.
        const bool showsWeapon = std::u16string_view(kind.flags).ends_with(u"USERCHAR") &&
                                 std::u16string_view(kind.weapon) != u"NULL"; // the one that he wears
        // The fills come first because columns 9, 10 and 57 are among them and get their real
        // values further down. The folder in 57 is the attack without its prefix, AT_SWORD
        // becoming SWORD. Energy follows the level, so level 5 has 15 to 20. For the league, magic
        // defence is what defence leaves of 60: 20 of one means 40 of the other. Others have 0.
        return row.Fill({ 8, 9, 10, 11, 12, 14, 16, 18, 20, 63, 73 }, u"NULL")
            .Fill({ 57, 58, 59, 60, 61, 62, 101 }, u"")
            .Set(1, kind.code)
            .Set(3, kind.nameText)
            .Set(4, u"ALL")
            .Set(kGender, kind.gender)
            .Set(6, kind.attack)
            .Set(7, kind.weapon)
            .Set(9, EquipKey(kind.attack).c_str())
            .Set(kCarriesWeapon, int32_t(showsWeapon))
            .Set(kWeaponFolder, showsWeapon ? kind.attack + std::size(u"AT_") - 1 : u"")
            .Set(kNearRange, 2)
            .Set(kFarRange, 30)
            .Set(kMinDamage, MinDamage(kind.level))
            .Set(kMaxDamage, MaxDamage(kind.level))
            .Set(kDefence, defence)
            .Set(kFirstStat, strength ? strength : kStrength)
            .Set(kFirstStat + 1, dexterity ? dexterity : kDexterity)
            .Set(kFirstStat + 2, kVitality)
            .Set(kFirstStat + 3, kWits)
            .Set(kMinEnergy, 10 + kind.level)
            .Set(kMaxEnergy, 15 + kind.level)
            .Set(kMagicDefence, kind.isOfLeague ? 60 - defence : 0)
            .Set(kLevel, kind.level)
            .Set(kAttackClass, AttackClass(kind.attack))
            .Set(kGrade, kind.grade)
            .Set(kExpTable, isOfCorps ? kCorpsExpTable : 0)
            .Set(64, kind.flags)
            .Set(10, kind.isOfLeague || isOfCorps ? (u"CLS_" + std::u16string(kind.code)).c_str() : u"NULL")
            .Set(100, int32_t(kind.isOfLeague))
            .Text();
    }

    namespace
    {
        // Works on a copy and hands it back, so it can wrap an entry right inside the constant
        // list. KindRow writes the 2 into columns 71 and 72.
        constexpr Kind Large(Kind kind)
        {
            kind.cells = 2;
            return kind;
        }
        // After number and code come the name's text and the level: the fox is called by text 21
        // and has level 2. Names may be shared, as VILLAGER, SHOOTER and KEEPER do with text 31.
        // The code is the key by which portraits and crafts are found, so a changed code loses
        // them without any message. A new kind with the flag MONSTER also wants a line in the
        // table of monsters in WriteKinds, where the seven from here are listed by code.
        constexpr Kind kKinds[] = {
            { 41, u"HEROWSWD1", 1, 1, u"AT_SWORD", u"NULL", u"HERO+SOL+MOVE+ATTACK+RUNDEFAULT+USERCHAR" },
            { 42, u"HEROWSWD2", 1, 1, u"AT_SWORD", u"NULL", u"HERO+SOL+MOVE+ATTACK+RUNDEFAULT+USERCHAR" },
            { 101, u"SWORDMAN1", 11, 1, u"AT_SWORD", u"WPNTYPE_SWD", u"SOL+MOVE+ATTACK" },
            { 102, u"SPEARMAN1", 12, 1, u"AT_SPEAR", u"WPNTYPE_SPR", u"SOL+MOVE+ATTACK" },
            { 103, u"ARCHER1", 13, 5, u"AT_BOW", u"WPNTYPE_BOW", u"SOL+MOVE+ATTACK" },
            { 104, u"GUNNER1", 14, 10, u"AT_GUN", u"WPNTYPE_GUN", u"SOL+MOVE+ATTACK" },
            { 105, u"MONK1", 15, 10, u"AT_STAFF", u"WPNTYPE_STF", u"SOL+MOVE+ATTACK" },
            { 111, u"LIVERY", 111, 1, u"AT_SPEAR", u"NULL", u"MOVE+ATTACK" }, // clothes for mercenaries
            { 121, u"PILGRIM", 121, 1, u"AT_STAFF", u"NULL", u"MOVE+ATTACK" },
            { 131, u"FAIRKNIGHT", 131, 1, u"AT_SPEAR", u"NULL", u"MOVE+ATTACK" },
            { 141, u"MUMMER", 141, 1, u"AT_BOW", u"NULL", u"MOVE+ATTACK" },
            { 151, u"NIGHTWATCH", 151, 1, u"AT_SPEAR", u"NULL", u"MOVE+ATTACK" },
            { 118, u"EMBERSWD", 118, 5, u"AT_SWORD", u"WPNTYPE_SWD", u"SOL+MOVE+ATTACK+CORPSSOL" },
            { 128, u"EMBERGUN", 128, 8, u"AT_GUN", u"WPNTYPE_GUN", u"SOL+MOVE+ATTACK+CORPSSOL" },
            { 138, u"FROSTSPR", 138, 5, u"AT_SPEAR", u"WPNTYPE_SPR", u"SOL+MOVE+ATTACK+CORPSSOL" },
            { 148, u"FROSTBOW", 148, 8, u"AT_BOW", u"WPNTYPE_BOW", u"SOL+MOVE+ATTACK+CORPSSOL" },
            { 158, u"DAWNSTF", 158, 5, u"AT_STAFF", u"WPNTYPE_STF", u"SOL+MOVE+ATTACK+CORPSSOL" },
            { 168, u"DAWNSWD", 168, 8, u"AT_SWORD", u"WPNTYPE_SWD", u"SOL+MOVE+ATTACK+CORPSSOL" },
            { 301, u"FOXF1", 21, 2, u"AT_BITE", u"NULL", u"MONSTER+MOVE+ATTACK" },
            { 302, u"WOLFF1", 22, 6, u"AT_BITE", u"NULL", u"MONSTER+MOVE+ATTACK+ACTIVESEARCH" },
            { 303, u"BANDITF1", 23, 9, u"AT_SWORD", u"WPNTYPE_SWD", u"MONSTER+MOVE+ATTACK+ACTIVESEARCH" },
            { 304, u"BARROWKING", 24, 14, u"AT_SWORD", u"WPNTYPE_SWD", u"MONSTER+MOVE+ATTACK+ACTIVESEARCH" },
            Large({ 305, u"BEARF1", 25, 8, u"AT_BITE", u"NULL", u"MONSTER+MOVE+ATTACK" }),
            { 306, u"STONEHOUND", 26, 7, u"AT_BITE", u"NULL", u"MONSTER+MOVE+ATTACK" },
            { 307, u"CONJURER", 27, 10, u"AT_STAFF", u"WPNTYPE_STF", u"MONSTER+MOVE+ATTACK" },
            { kFieldFerry, u"BFTRANSPORTSHIP1", 321, 10, u"AT_BOW", u"NULL", u"SHIP+MECHANIC+MOVE" },
            { kFieldThrower, u"BFTREBUCHET1", 322, 12, u"AT_BOW", u"NULL", u"TREBUCHET+MECHANIC+MOVE+ATTACK" },
            { kFieldHound, u"HOUND", 323, 8, u"AT_BITE", u"NULL", u"SOL+MOVE+ATTACK" },
            { 7001, u"VILLAGER", 31, 1, u"AT_SWORD", u"NULL", u"SYSTEMNPC+VILLAGENPC+MOVE" },
            { 7002, u"GUARD", 3, 1, u"AT_SPEAR", u"NULL", u"SYSTEMNPC+VILLAGENPC+MOVE" },
            { 7003, u"VILLAGER2", 32, 1, u"AT_SWORD", u"NULL", u"SYSTEMNPC+VILLAGENPC+MOVE+PERSUASION" },
            { 7004, u"WOMAN", 33, 1, u"AT_SWORD", u"NULL", u"SYSTEMNPC+VILLAGENPC+MOVE" },
            { 7005, u"WOMAN2", 34, 1, u"AT_SWORD", u"NULL", u"SYSTEMNPC+VILLAGENPC+MOVE" },
            { 7014, u"SHOOTER", 31, 1, u"AT_SWORD", u"NULL", u"SYSTEMNPC" },
            { 7024, u"KEEPER", 31, 1, u"AT_SWORD", u"NULL", u"SYSTEMNPC" },
            { 7021, u"VULCANUS", 51, 1, u"AT_SWORD", u"NULL", u"SYSTEMNPC+VILLAGENPC" },
            { 7022, u"REGINN", 51, 1, u"AT_SWORD", u"NULL", u"SYSTEMNPC+VILLAGENPC" },
            { 7006, u"BOY", 35, 1, u"AT_SWORD", u"NULL", u"SYSTEMNPC+VILLAGENPC+MOVE+RUNDEFAULT" },
            { 7007, u"GIRL", 36, 1, u"AT_SWORD", u"NULL", u"SYSTEMNPC+VILLAGENPC+MOVE+RUNDEFAULT" },
            { 7020, u"SHOPKEEPER", 61, 1, u"AT_SWORD", u"NULL", u"SYSTEMNPC+MERCHANTNPC+MOVE" },
            { 7032, u"SOTHEBY", 63, 1, u"AT_SWORD", u"NULL", u"SYSTEMNPC+ETCNPC+MOVE" },
            { 7035, u"ALBERT", 163, 1, u"AT_SWORD", u"NULL", u"SYSTEMNPC+ETCNPC+MOVE" },
            { 7040, u"FURNITURE", 71, 1, u"AT_SWORD", u"NULL", u"SYSTEMNPC+ETCNPC+MOVE" },
            { 7041, u"BUTLER", 72, 1, u"AT_SWORD", u"NULL", u"SYSTEMNPC+MOVE" },
            { 7042, u"ARTISAN01", 73, 1, u"AT_SWORD", u"NULL", u"SYSTEMNPC+MOVE" },
            { 7052, u"ARTISAN02", 273, 1, u"AT_SWORD", u"NULL", u"SYSTEMNPC+MOVE" },
            { 7043, u"CHEF01", 74, 1, u"AT_SWORD", u"NULL", u"SYSTEMNPC+MOVE" },
            { 7045, u"SWEEPER02", 175, 1, u"AT_SWORD", u"NULL", u"SYSTEMNPC+MOVE" },
            { 7055, u"STEWARD01", 185, 1, u"AT_SWORD", u"NULL", u"SYSTEMNPC+MOVE" },
            { 7065, u"ALFREDO", 195, 1, u"AT_SWORD", u"NULL", u"SYSTEMNPC+ETCNPC+MOVE" },
            { 7075, u"CAITSITH", 205, 1, u"AT_SWORD", u"NULL", u"SYSTEMNPC+ETCNPC+MOVE" },
            { 7033, u"WANTEDBOARD", 64, 1, u"AT_SWORD", u"NULL", u"SYSTEMNPC+ETCNPC+MOVE" },
            { 7034, u"HARWARD", 75, 1, u"AT_SWORD", u"NULL", u"SYSTEMNPC+ETCNPC+MOVE" },
            { 7044, u"MAXIMUS", 76, 1, u"AT_SWORD", u"NULL", u"SYSTEMNPC+ETCNPC+MOVE" },
            { 7047, u"ALMONER", 77, 1, u"AT_SWORD", u"NULL", u"SYSTEMNPC+ETCNPC+MOVE" },
            { 7057, u"MEDICI", 87, 1, u"AT_SWORD", u"NULL", u"SYSTEMNPC+ETCNPC+MOVE" },
            { 7067, u"POINTLEE", 97, 1, u"AT_SWORD", u"NULL", u"SYSTEMNPC+ETCNPC+MOVE" },
            { 7077, u"HALPUMPKIN1", 107, 1, u"AT_SWORD", u"NULL", u"SYSTEMNPC+ETCNPC+MOVE" },
            { 7068, u"LOASHOP", 6348, 1, u"AT_SWORD", u"NULL", u"SYSTEMNPC+ETCNPC+MOVE" },
            { 7066, u"KZGODDESS", 126, 1, u"AT_SWORD", u"NULL", u"SYSTEMNPC+ETCNPC+MOVE" },
            { 7046, u"AHAMMAD", 106, 1, u"AT_SWORD", u"NULL", u"SYSTEMNPC+ETCNPC+MOVE" },
            { 7056, u"RICHCAT", 116, 1, u"AT_SWORD", u"NULL", u"SYSTEMNPC+ETCNPC+MOVE" },
            { 7071, u"CHOCOAKONG", 171, 1, u"AT_SWORD", u"NULL", u"SYSTEMNPC+ETCNPC+MOVE" },
            { 7062, u"CAESAR", 192, 1, u"AT_SWORD", u"NULL", u"SYSTEMNPC+ETCNPC+MOVE" },
            { 7072, u"ROBERT", 202, 1, u"AT_SWORD", u"NULL", u"SYSTEMNPC+ETCNPC+MOVE" },
            { 7076, u"JARPORTAL", 212, 1, u"AT_SWORD", u"NULL", u"SYSTEMNPC+ETCNPC+MOVE" },
            { 7048, u"SMARTROBO", 1252, 1, u"AT_SWORD", u"NULL", u"SYSTEMNPC+ETCNPC+MOVE" },
            { 7078, u"WILDCAT", 1272, 1, u"AT_SWORD", u"NULL", u"SYSTEMNPC+ETCNPC+MOVE" },
            { 7058, u"TALVESSE", 1262, 1, u"AT_SWORD", u"NULL", u"SYSTEMNPC+ETCNPC+MOVE" },
            { 7031, u"METIOS", 62, 1, u"AT_SWORD", u"NULL", u"SYSTEMNPC+ETCNPC+MOVE" },
        };

        bool WriteEquipTypes()
        {
            std::u16string rows;
            // Raised before it is written, so the first key is 1 and not 0.
            int32_t index = 0;
            for (const std::u16string_view weapon : kWeapons) // who fights with it may hold it, and nothing else
                rows += Format(u"%d\tEQUIP_%s\t%s\tSHIELD\tNULL\r\n", ++index, weapon, weapon);
            return SaveRows(u"CharInfo\\EquipType.ndt", u"key, weapon, second hand", rows);
        }

        // One pass over the kinds feeds two tables, the index of numbers and portraits and the
        // long rows of values, so a kind cannot be in one and lack in the other.
        bool WriteKinds()
        {
            std::u16string index = u"// kinds\r\n[CHARKIND_INFO]\r\n", headings, rows;
            // The numbers are columns of KindRow. If a value moves to another column there, its
            // name has to move here too.
            static constexpr std::pair<int32_t, const char16_t*> named[] = { { 27, u"MinDmg" }, { 28, u"MaxDmg" },
                { 38, u"Str" }, { 39, u"Dex" }, { 40, u"Vit" }, { 41, u"Intl" }, { 42, u"Exp" }, { 43, u"Level" },
                { 64, u"Atb" } }; // those that tools look for
            // Counts from 1 and includes the last column, as the rows do. A column without a name
            // is headed by its number, so 26 to 29 read 26, MinDmg, MaxDmg, 29.
            for (int32_t column = 1; column <= kColumns; column++)
            {
                const auto found = std::ranges::find(named, column, &std::pair<int32_t, const char16_t*>::first);
                headings += (found == std::end(named) ? Format(u"%d", column) : found->second) + std::u16string(u"\t");
            }
            // Kept in a variable because the loop below sees it through a span, which owns
            // nothing. A span of the bare result would point at kinds that are already gone.
            const std::vector<Kind> league = GetLeagueKinds();
            // The two conversions give the list elements of one type, which a list in braces
            // needs. The order here is the order of the rows in both files: heroes, the kinds
            // above, then the league.
            for (const std::span<const Kind> kinds :
                { GetHeroKinds(), std::span<const Kind>(kKinds), std::span<const Kind>(league) })
                for (const Kind& kind : kinds)
                {
                    // Faces store their code in narrow characters, hence the conversion before
                    // comparing. A face that is found decides group and cell of the portrait;
                    // otherwise the kind's own two numbers are used.
                    const auto face = std::ranges::find(GetFaces(), ToUtf8(kind.code), &Face::code);
                    const bool isKnown = face != GetFaces().end();
                    index += Format(u"KIND_%s\t%d\t%d\t%d\r\n", kind.code, kind.number,
                        isKnown ? face->group : kind.portraitGroup, isKnown ? face->cell : kind.portraitCell);
                    rows += KindRow(kind);
                }
            // The rows of EquipType are saved first, and a failure there or later keeps the
            // remaining files from being written. KIND_SYSTEM is added to the index by hand with
            // zeros, since it is nobody's kind and has no row of values.
            return WriteEquipTypes() && SaveRows(u"CharInfo\\CharAttackInfo.ndt", headings, rows) &&
                   SaveTable(u"CharInfo\\CharKindInfo.ndt", index + u"KIND_SYSTEM\t0\t0\t0\r\n") &&
                   SaveRows(u"CharInfo\\CharMonsterInfo.ndt", u"code\ta\tb\tdifficulty",
                       u"FOXF1\t0\t1\tEASY\r\nWOLFF1\t1\t1\tMEDIUM\r\nBANDITF1\t2\t3\tHARD\r\nBARROWKING\t3\t3\tHARD\r\n"
                       u"BEARF1\t4\t2\tHARD\r\nSTONEHOUND\t2\t4\tMEDIUM\r\nCONJURER\t4\t5\tHARD\r\n");
        }
        DEMO_PART(Kinds, WriteKinds);
    }
}
