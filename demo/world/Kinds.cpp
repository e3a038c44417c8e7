// Who lives in the demo world: the hero's kind and the villagers', with what the tables say of them.
#include "core/Format.h"
#include "demo/DemoPart.h"
#include "demo/TableText.h"
#include "platform/File.h"

#include <array>
#include <initializer_list>
#include <utility>

namespace demo
{
    namespace
    {
        struct Kind
        {
            int32_t number;
            const char16_t* code;
            int32_t nameText; // in the CharInfo table
            const char16_t* flags;
        };
        constexpr Kind kKinds[] = {
            { 1, u"HEROMSWD2", 1, u"HERO+SOL+MOVE+RUNDEFAULT" },
            { 7001, u"VILLAGER", 2, u"SYSTEMNPC+VILLAGENPC+MOVE" },
            { 7002, u"GUARD", 3, u"SYSTEMNPC+VILLAGENPC" },
        };

        constexpr int32_t kColumns = 101;

        // A row of the big table of kinds, most of whose columns say nothing here.
        std::u16string KindRow(const Kind& kind)
        {
            std::array<std::u16string, kColumns + 1> cells;
            cells.fill(u"0");
            for (const int32_t column : { 7, 8, 9, 10, 11, 12, 14, 16, 18, 20, 44, 63, 70, 73 })
                cells[size_t(column)] = u"NULL";
            cells[1] = kind.code;
            cells[3] = Format(u"%d", kind.nameText);
            cells[4] = u"ALL";
            cells[6] = u"AT_SAMPLE";
            cells[43] = u"1"; // level
            cells[57] = cells[58] = u"";
            for (const int32_t column : { 59, 60, 61, 62, 101 })
                cells[size_t(column)] = u"";
            cells[64] = kind.flags;

            std::u16string row;
            for (int32_t column = 1; column <= kColumns; column++)
                row += cells[size_t(column)] + (column < kColumns ? u"\t" : u"\r\n");
            return row;
        }

        bool WriteKinds()
        {
            platform::MakeFolders(u"CharInfo");
            std::u16string index = u"// kinds\r\n[CHARKIND_INFO]\r\n", rows = u"// kinds\r\n<data>\r\n";
            for (int32_t column = 1; column <= kColumns; column++)
                rows += Format(u"%d%s", column, column < kColumns ? u"\t" : u"\r\n");
            for (const Kind& kind : kKinds)
            {
                index += Format(u"KIND_%s\t%d\t0\t0\r\n", kind.code, kind.number);
                rows += KindRow(kind);
            }
            return SaveTable(u"CharInfo\\CharKindInfo.ndt", index + u"KIND_SYSTEM\t7000\t0\t0\r\n") &&
                   SaveTable(u"CharInfo\\CharAttackInfo.ndt", rows + u"<end>\r\n") &&
                   SaveTable(
                       u"CharInfo\\AttackTypeIndex.ndt", u"// attack types\r\n[ATTACKTYPE_INDEX]\r\nAT_SAMPLE\t1\r\n");
        }
        DEMO_PART(Kinds, WriteKinds);
    }
}
