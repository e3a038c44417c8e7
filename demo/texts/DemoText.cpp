/*
 * Writes one text file for each table in TextTables.inc, from the lists that DEMO_TEXTS and
 * DEMO_WORDS have registered. WriteTexts first gathers the numbered texts by table and id, then
 * builds a file's rows of key, tab and text and hands them to SaveFile. DEMO_PART registers it
 * under the name Texts, and its result is false as soon as one file could not be saved.
 */
#include "demo/texts/DemoText.h"

#include "core/Format.h"
#include "core/Log.h"
#include "demo/DemoPart.h"
#include "demo/SaveFile.h"

#include <map>

// In one line. The reader takes quotes away, and passes over cells without anything in them.
static std::u16string Cell(std::u16string text)
{
    if (text.empty())
        return u"\"\"";
    constexpr std::u16string_view newLine = u"\r\n", written = u"\\r";
    for (size_t at = 0; (at = text.find(newLine, at)) != text.npos; at += written.size())
        text.replace(at, newLine.size(), written);
    return text;
}

// Every table has its file, also an empty one.
static bool WriteTexts()
{
    static constexpr struct
    {
        int32_t number;
        const char16_t* file;
    } tables[] = {
#define TEXT_TABLE(number, name, file) { number, u"" #file },
#include "game/common/TextTables.inc"
#undef TEXT_TABLE
    };
    std::map<int32_t, std::map<int32_t, const char16_t*>> texts;
    Registered<DemoTexts>::ForEach(
        [&](const DemoTexts& list)
        {
            // The text met first stays. Words are compared and not pointers, so the same text
            // given twice brings no warning.
            for (const DemoText& text : list.texts)
                if (const auto [other, isNew] = texts[text.table].try_emplace(text.id, text.text);
                    !isNew && std::u16string_view(other->second) != text.text)
                    LogWarning("text %d of table %d is written twice", text.id, text.table);
        });
    bool good = true;
    for (const auto& table : tables)
    {
        // A table without texts gets an empty map from operator[], so its file is saved without
        // numbered rows. The map also puts rows in order of their ids, however the lists are
        // written.
        std::u16string lines;
        for (const auto& [id, text] : texts[table.number])
            lines += Format(u"%d\t%s\r\n", id, Cell(text));
        constexpr int32_t interface = 8;
        if (table.number == interface)
            Registered<DemoWordList>::ForEach(
                [&](const DemoWordList& list)
                {
                    for (const DemoWords& each : list.words)
                        lines += Format(u"%s\t%s\r\n", each.korean, Cell(each.text));
                });
        // &= calls SaveFile even after a failure, so one bad file does not keep the others from
        // being written.
        good &= demo::SaveFile(Format(u"LANG/eng/TextMgr/%s_eng.ntx", table.file),
            { reinterpret_cast<const char*>(lines.data()), lines.size() * sizeof(char16_t) });
    }
    return good;
}
DEMO_PART(Texts, WriteTexts);
