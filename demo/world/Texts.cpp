// The texts that the player reads, in English. A table's file holds "number TAB text" lines, without a mark.
#include "core/Format.h"
#include "demo/DemoPart.h"
#include "platform/File.h"
#include "platform/TextCoding.h"

#include <map>
#include <string_view>

namespace demo
{
    namespace
    {
        // The table is a number from kTables; a text with any other number is collected but ends
        // up in no file.
        struct Text
        {
            int32_t table, number;
            const char16_t* text;
        };
        constexpr Text kTexts[] = {
#define TEXT(table, number, text) { table, number, text },
#include "demo/world/Texts.inc"
#undef TEXT
        };

        // The empty u"" in front of #file turns the file name into a UTF-16 literal, as the two
        // are joined by the compiler.
        constexpr struct
        {
            int32_t number;
            const char16_t* file;
        } kTables[] = {
#define TEXT_TABLE(number, name, file) { number, u"" #file },
#include "game/common/TextTables.inc"
#undef TEXT_TABLE
        };

        // Sorts the texts by table and number first, so the order in Texts.inc doesn't matter, and
        // of two texts with the same number the later one wins. The views stay valid because they
        // point to literals.
        bool WriteTexts()
        {
            platform::MakeFolders(u"LANG\\eng\\TextMgr");
            std::map<int32_t, std::map<int32_t, std::u16string_view>> tables;
            for (const Text& text : kTexts)
                tables[text.table][text.number] = text.text;

            bool good = true;
            for (const auto& table : kTables)
            {
                std::u16string lines;
                for (const auto& [number, text] : tables[table.number])
                    lines += Format(u"%d\t%s\r\n", number, text);
                // A table without texts still gets its file, with a single placeholder line.
                if (lines.empty())
                    lines = u"0\tNULL\r\n";
                // With &= a failed file is remembered while the others are still written.
                good &= platform::WriteFile(Format(u"LANG\\eng\\TextMgr\\%s_eng.ntx", table.file),
                    platform::EncodeText(lines, platform::TextEncoding::Utf16));
            }
            return good;
        }
        DEMO_PART(Texts, WriteTexts);
    }
}
