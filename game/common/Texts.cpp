/*
 * Keeps the text tables of the current language and answers lookups by number or by key.
 * LoadTextTables fills the tables, which live in one static array behind Table; Find and
 * GetTextByKey check the table number before they go there. A failed lookup ends as the readable
 * word NULL, so callers get a string and no null pointer. References inside names are resolved on
 * top of these lookups.
 */
#include "game/common/Texts.h"

#include "base/NTextManager.h"
#include "base/Strings.h"
#include "core/Format.h"
#include "core/Log.h"
#include "core/Random.h"
#include "game/common/Language.h"
#include "game/common/PathAreaTexts.h"
#include "platform/Prompt.h"

#include <array>
#include <set>
#include <utility>

struct TextTable
{
    int32_t number;
    const char* file;
};

static constexpr TextTable kTables[] = {
#define TEXT_TABLE(number, name, file) { number, #file },
#include "game/common/TextTables.inc"
#undef TEXT_TABLE
};

static constexpr int32_t kTableNumbers = 32;
static const char16_t* const kNoText = u"NULL";

// The array is built on the first call. The number is not checked here, so callers must keep it in
// range.
static NTextManager& Table(int32_t number) // 0..31; that of an unused number stays empty
{
    static std::array<NTextManager, kTableNumbers> tables;
    return tables[size_t(number)];
}

static const char16_t* Find(int32_t id, int32_t table)
{
    return table >= 0 && table < kTableNumbers ? Table(table).FindText(id) : nullptr;
}

// A table that fails does not stop the loop: the rest are still loaded, and only the result turns
// false.
bool LoadTextTables()
{
    bool complete = true;
    const char16_t* const language = GetTextLanguage();
    for (const TextTable& table : kTables)
    {
        const std::u16string file = Format(u"%s_%s.ntx", table.file, language);
        // The language stands in the path twice, as the folder and as the end of the file name.
        if (Table(table.number).Load(Format(u"LANG/%s/TextMgr/%s", language, file)))
            continue;
        platform::ShowPrompt(u"ERROR", file);
        complete = false;
    }
    return complete;
}

NTextManager& GetPathAreaTexts()
{
    constexpr int32_t number = 25;
    return Table(number);
}

// The set of missed texts belongs to the thread, so a second thread warns about the same text once
// more.
const char16_t* GetText(int32_t id, int32_t table)
{
    static thread_local std::set<std::pair<int32_t, int32_t>> missed; // each is told once
    const char16_t* const text = Find(id, table);
    if (!text && missed.emplace(table, id).second)
        LogWarning("text %d of table %d is missing", id, table);
    return text ? text : kNoText;
}

// A null key or a table number outside 0 to 31 also gives NULL. Unlike GetText, a miss is not
// logged, so callers can try a key and fall back.
const char16_t* GetTextByKey(const char16_t* key, int32_t table)
{
    const char16_t* const text = key && table >= 0 && table < kTableNumbers ? Table(table).FindText(key) : nullptr;
    return text ? text : kNoText;
}

bool HasText(int32_t id, int32_t table) { return Find(id, table) != nullptr; }

// Above every number that is used: there are gaps between them.
int32_t GetTextCount_TBSMission() { return Table(29).GetBucketCount(); }

const char16_t* GetRandomCharDialogText() { return GetText_CharDialog(2 + RandomBelow(10)); }

// "]*[5" becomes CharInfo text 5, while "]**[5" becomes text 1279 with 5 put after it; with a
// number of 0 or less that text stands alone. Any other name is copied as it is, and a null one
// counts as empty.
char16_t* ResolveTextRef(char16_t* out, size_t capacity, const char16_t* name)
{
    constexpr std::u16string_view kText = u"]*[", kNumbered = u"]**[";
    constexpr int32_t kNumberedName = 1279;
    const std::u16string source(name ? name : u""); // it may be `out` itself
    if (source.starts_with(kText))
        CopyText(out, capacity, GetText_CharInfo(int32_t(ParseInteger(source.substr(kText.size())))));
    else if (source.starts_with(kNumbered))
    {
        const int32_t number = int32_t(ParseInteger(source.substr(kNumbered.size())));
        const char16_t* const text = GetText_CharInfo(kNumberedName);
        CopyText(out, capacity, number > 0 ? Format(u"%s%d", text, number) : text);
    }
    else
        CopyText(out, capacity, source);
    return out;
}

// Only a name that begins with the bracket can be a reference, so others come back untouched
// without a copy.
char16_t* ResolveTextRefInPlace(char16_t (&name)[32])
{
    return name[0] == u']' ? ResolveTextRef(name, 32, name) : name;
}
