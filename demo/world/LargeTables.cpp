/*
 * Fills the game's tables of kinds, items, magic, maps and texts with thousands of made-up rows by
 * counting through number ranges. Each writer gathers its rows in strings before saving them, and
 * WriteLargeTables runs the writers in turn until one fails. MapInfo.ndt has the same path as the
 * table in Maps.cpp, so a folder can hold only one of the two.
 */
#include "core/Format.h"
#include "demo/SaveFile.h"
#include "demo/TableText.h"
#include "demo/world/TableRows.h"
#include "game/battle/MagicIndex.h"
#include "platform/TextCoding.h"

#include <algorithm>

namespace demo
{
    static constexpr int32_t kKinds = 7999, kItems = 29'999, kMagicRows = 5000, kMaps = 4200, kTexts = 60'000;

    static bool WriteKinds()
    {
        std::u16string index = u"// kinds\r\n[CHARKIND_INFO]\r\n", rows;
        for (int32_t kind = 1; kind <= kKinds; kind++)
        {
            const std::u16string code = kind == 7000 ? u"SYSTEM" : Format(u"DWELLER%d", kind);
            index += Format(u"KIND_%s\t%d\t0\t0\r\n", code, kind);
            // The first condition that fits decides, so 49 stays a hero though 7 divides it. 7000,
            // the kind with the code SYSTEM, is 7 * 1000 and so gets SYSTEMNPC.
            rows += KindRow({ kind, code.c_str(), kind % 1500, 1 + kind % 100, u"AT_SWORD", u"WPNTYPE_SWD",
                kind <= 50      ? u"HERO+SOL+MOVE"
                : kind <= 200   ? u"SOL+MOVE"
                : kind % 7 == 0 ? u"SYSTEMNPC"
                                : u"MONSTER+MOVE+ATTACK" });
        }
        return SaveTable(u"CharInfo\\CharKindInfo.ndt", index) &&
               SaveRows(u"CharInfo\\CharAttackInfo.ndt", u"101 columns", rows) &&
               SaveRows(u"CharInfo\\CharMonsterInfo.ndt", u"4 columns", u"") &&
               SaveRows(u"LANG\\eng\\CharInfo\\OneLevelSolInfo.ndt", u"14 columns", u"");
    }

    static bool WriteItems()
    {
        std::u16string weapons, minerals;
        // Weapons and minerals share one run of numbers, so none occurs twice: every third is a
        // mineral, 9999 of the 29,999.
        for (int32_t item = 1; item <= kItems; item++)
            if (item % 3)
                weapons += WeaponRow({ item, item % 1500, u"SWORD", u"AT_SWORD", u"NORMAL", item % 100, item, 10, 20 });
            else
                minerals += MineralRow(item, item % 1500, item);
        return SaveRows(u"Item\\Data\\ItemTypeWeapon.ndt", u"56 columns", weapons) &&
               SaveRows(u"Item\\Data\\ItemTypeMineral.ndt", u"17 columns", minerals) &&
               SaveRows(u"Item\\Data\\ItemTypeHeal.ndt", u"42 columns", u"");
    }

    static bool WriteMagic()
    {
        std::u16string rows, looks;
        for (int32_t row = 0; row < kMagicRows; row++)
        {
            // The keys repeat in rounds, and row / kMaxMagic tells the rounds apart. A key needs
            // its looks once, so only the first round adds them.
            const char16_t* const key = GetMagicKey(1 + row % kMaxMagic);
            rows += MagicRow({ key, row % 1500, u"CTGRY_FLAME", u"ENEMY", u"AT_GRID_ONE", 10, 20 }, row / kMaxMagic);
            if (row < kMaxMagic)
                looks += MagicLookRow(key);
        }
        return SaveRows(u"Magic\\Magic.ndt", u"98 columns", rows) &&
               SaveRows(u"Magic\\MagicAnimation.ndt", u"23 columns", looks);
    }

    static bool WriteMaps()
    {
        std::u16string rows;
        // The comparison passes 1 as the village of map 1 and 0 for the others.
        for (int32_t map = 0; map < kMaps; map++)
            rows += MapRow(map, map % 1500, u"somewhere", u"sample1", map == 1).Text();
        return SaveRows(u"NMap\\MapInfo.ndt", u"49 columns", rows);
    }

    static bool WriteTexts()
    {
        constexpr const char16_t* kFiles[] = {
#define TEXT_TABLE(number, name, file) u"" #file,
#include "game/common/TextTables.inc"
#undef TEXT_TABLE
        };
        bool good = true;
        for (const char16_t* const file : kFiles)
        {
            std::u16string lines;
            // Numbers start at 1 again in each file; the total is split evenly and a remainder
            // dropped.
            for (int32_t text = 1; text <= kTexts / std::ssize(kFiles); text++)
                lines += Format(u"%d\tA line of text that somebody reads, number %d\r\n", text, text);
            // With &= the remaining files are still written after one has failed.
            good &= SaveFile(Format(u"LANG\\eng\\TextMgr\\%s_eng.ntx", file),
                platform::EncodeText(lines, platform::TextEncoding::Utf16));
        }
        return good;
    }

    bool WriteLargeTables() { return WriteKinds() && WriteItems() && WriteMagic() && WriteMaps() && WriteTexts(); }
}
