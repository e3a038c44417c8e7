// Text tables in which each text says which one it is, such as "Notify 216".
#pragma once

#include "core/Format.h"
#include "game/common/Language.h"
#include "game/common/Texts.h"
#include "platform/TextCoding.h"
#include "tests/TestFolder.h"

#include <initializer_list>
#include <string>
#include <string_view>

struct WordedText // one that says something else, mostly for its places
{
    std::string_view table;
    int32_t text;
    const char16_t* words;
};

inline void InstallNumberedTexts(TestFolder& folder, std::initializer_list<WordedText> worded = {})
{
    constexpr int32_t texts = 6000;
    static constexpr const char* tables[] = { "TextmgrGlobal", "Notify", "Interface", "MessageBox", "TextMgr" };
    const std::u16string language = GetTextLanguage();
    for (const char* const table : tables)
    {
        std::u16string lines;
        for (int32_t text = 0; text < texts; ++text)
            lines += Format(u"%d\t%s %d\r\n", text, table, text);
        for (const WordedText& own : worded) // the last row of a number counts
            if (own.table == table)
                lines += Format(u"%d\t%s\r\n", own.text, own.words);
        folder.Install(Format(u"LANG/%s/TextMgr/TextMgr_%s_%s.ntx", language, table, language),
            platform::EncodeText(lines, platform::TextEncoding::Utf16));
    }
    LoadTextTables(); // the others are missing, and told
}
