/*
 * Translates the words in table cells into the numbers the game works with, and a few of those
 * numbers back. Most lookups walk a small list of names and fall back to a fixed value when the
 * name is unknown. ParseUseKind goes on to the event-map keys when its list fails, and the list
 * parsers at the end split texts joined by plus signs.
 */
#include "game/item/ItemKeywords.h"

#include "base/Strings.h"
#include "base/TableCells.h"
#include "core/Case.h"
#include "game/event/EventMapKeyTable.h"
#include "game/item/cltItemInfo.h"

#include <algorithm>
#include <span>

struct Keyword
{
    std::u16string_view name;
    int32_t value;
};

// KindToUseIndex searches these pairs by halves, so they have to stay sorted by useKind.
struct KindPair
{
    int16_t useKind;
    int16_t buffKind;
};

#include "game/item/ItemKeywordTables.inc"

static constexpr Keyword kQualities[] = {
    { u"NORMAL", 0 },
    { u"HIGH", 1 },
    { u"RARE", 2 },
    { u"LUXURY", 3 },
    { u"LEGEND", 4 },
};

static constexpr Keyword kTitleKinds[] = {
    { u"KING", 0 },
    { u"MASTER", 1 },
    { u"SUBMASTER", 2 },
    { u"OFFICER", 3 },
    { u"MEMBER", 4 },
    { u"ANY", 5 },
    { u"NULL", 6 },
};

static constexpr Keyword kSexes[] = { { u"ALL", 0 }, { u"MALE", 1 }, { u"FEMALE", 2 } };

static constexpr Keyword kAttackClasses[] = { { u"ALL", 0 }, { u"MELEE", 1 }, { u"RANGED", 2 }, { u"MAGIC", 3 } };

static constexpr Keyword kOptionKinds[] = {
    { u"HP", 0 },
    { u"MP", 1 },
    { u"STR", 2 },
    { u"INT", 3 },
    { u"DEX", 4 },
    { u"VIT", 5 },
    { u"MINDAMAGE", 6 },
    { u"MAXDAMAGE", 7 },
    { u"AC", 8 },
    { u"MDEF", 9 },
    { u"CRITICAL", 10 },
    { u"EV", 11 },
    { u"HITRATE", 12 },
    { u"SERIESHITRATE", 13 },
    { u"ACTIVEPOWER", 14 },
    { u"MAGICATTACK_PER", 15 },
    { u"BONUSEXP", 16 },
    { u"AUTOPLUS", 17 },
};

struct GradeKind
{
    const char16_t* name;
    int32_t text; // of the item-help table
};
// The position is the grade kind, D 0 to S 4, so the order must not change.
static constexpr GradeKind kGradeKinds[] = { { u"D", 5959 }, { u"C", 5958 }, { u"B", 5957 }, { u"A", 5956 },
    { u"S", 5955 } };

static constexpr const char* kMaps[] = { "MAP00", "MAP01", "MAP02" };

static constexpr std::u16string_view kNone = u"NULL";

// Case counts here. An unknown name gives none, which may also be the value of a real entry: an
// unknown sex reads as ALL.
static int32_t Find(std::span<const Keyword> table, std::u16string_view name, int32_t none = 0)
{
    const auto found = std::ranges::find(table, name, &Keyword::name);
    return found == table.end() ? none : found->value;
}

static int32_t FindAnyCase(std::span<const Keyword> table, std::u16string_view name, int32_t none)
{
    const auto found = std::ranges::find_if(table, [&](const Keyword& row) { return EqualNoCase(row.name, name); });
    return found == table.end() ? none : found->value;
}

int32_t FindQualityByName(std::u16string_view name) { return Find(kQualities, name); }
int32_t FindUseKindByName(std::u16string_view name) { return Find(kUseKinds, name); }
int32_t FindProductKitByName(std::u16string_view name) { return Find(kProductKits, name); }
int32_t FindChatColorByName(std::u16string_view name) { return Find(kChatColours, name); }
int32_t FindTitleKindByName(std::u16string_view name) { return FindAnyCase(kTitleKinds, name, 6); }
int32_t FindSexByName(std::u16string_view name) { return Find(kSexes, name); }
int32_t FindAttackClassByName(std::u16string_view name) { return Find(kAttackClasses, name, 4); }
int32_t FindOptionKindByName(std::u16string_view name) { return Find(kOptionKinds, name, 18); }

// Number 0 stands for not found, so no ability can use it. On failure value keeps what it had.
bool FindAbilityByName(std::u16string_view name, int32_t& value)
{
    const int32_t found = FindAnyCase(kAbilities, name, 0);
    if (found)
        value = found;
    return found != 0;
}

int32_t FindGradeKindByName(std::u16string_view name)
{
    const auto found = std::ranges::find(kGradeKinds, name, &GradeKind::name);
    return int32_t(found - std::begin(kGradeKinds)); // behind the last: 5, none
}

const char16_t* FindGradeKindName(int32_t gradeKind)
{
    return gradeKind >= 0 && gradeKind < int32_t(std::size(kGradeKinds)) ? kGradeKinds[gradeKind].name : nullptr;
}

int32_t FindGradeKindValue(int32_t gradeKind)
{
    return gradeKind >= 0 && gradeKind < int32_t(std::size(kGradeKinds)) ? kGradeKinds[gradeKind].text : -1;
}

int32_t FindMapByCode(std::string_view code)
{
    // The code is a string_view, so this compares the text and not the pointers. An unknown code
    // gives the first map.
    const auto found = std::ranges::find(kMaps, code);
    return found == std::end(kMaps) ? 0 : int32_t(found - std::begin(kMaps));
}

const char* FindMapCode(int32_t map) { return map >= 0 && map < int32_t(std::size(kMaps)) ? kMaps[map] : kMaps[0]; }

int32_t FindMappedValue(ItemClass itemClass)
{
    // A negative class turns into a huge size_t and so fails the same test as one that is too
    // large.
    return size_t(itemClass) < std::size(kSoundKinds) ? kSoundKinds[size_t(itemClass)] : 0;
}

int32_t KindToUseIndex(int32_t useKind)
{
    const auto found = std::ranges::lower_bound(kBuffKinds, useKind, {}, &KindPair::useKind);
    // The search stops at the first pair not below useKind, which may be a different kind, hence
    // the second comparison. A kind without a pair is asked of GetBuffKindByUseKind.
    return found != std::end(kBuffKinds) && found->useKind == useKind ? found->buffKind : GetBuffKindByUseKind(useKind);
}

bool CallKindHandler(const cltItemInfo* info, const void* argument)
{
    return info && argument && info->handlerKind >= 0 && info->handlerKind <= 6; // every handler agrees
}

int32_t ParseUseKind(std::u16string_view text, int32_t value)
{
    if (text.empty() || text == kNone)
        return 0;
    if (text == u"-1")
        return -1;
    // A result of 0 means the name is unknown, so a kind of value 0 in the list would also go on
    // to the keys.
    if (const int32_t kind = FindUseKindByName(text))
        return kind;
    // The key functions take a pointer without a length, and a view need not end in a zero, so the
    // text is copied. The value is entered under the key before the kind is looked up by it.
    const std::u16string key(text);
    SetValueByUseKey(key.c_str(), value);
    return FindUseKindByUseKey(key.c_str());
}

static std::vector<std::u16string_view> SplitList(std::u16string_view text)
{
    // The word NULL is taken in any case here, while ParseUseKind wants capitals. The parts are
    // views into text and must not outlive it.
    return text.empty() || EqualNoCase(text, kNone) ? std::vector<std::u16string_view>() : Split(text, u"+");
}

static int32_t ParseNumber(std::u16string_view text)
{
    const std::u16string ended(text);
    // A part may be followed by a plus sign or by nothing, while the cursor looks for the end of a
    // cell. The copy gets a line end of its own and lives until the number is read.
    return int32_t(CellCursor<false>{ (ended + u"\r").c_str() }.TakeInteger());
}

std::vector<int32_t> ParseNumberList(std::u16string_view text)
{
    std::vector<int32_t> numbers;
    for (const auto part : SplitList(text))
        numbers.push_back(ParseNumber(part));
    return numbers;
}

void ParseAbilityList(std::u16string_view text, int32_t (&out)[67])
{
    // Abilities that the text does not name end up 0.
    std::ranges::fill(out, 0);
    for (const auto part : SplitList(text))
    {
        // The first underscore parts name and number, so a name cannot contain one. For a part
        // like name_12, 12 goes into the slot of that ability; an unknown name or a part without
        // an underscore is passed over.
        const size_t split = part.find(u'_');
        int32_t slot;
        // A repeated ability keeps its last number, not the sum. The slot is not checked here, so
        // the numbers in kAbilities have to stay below 67.
        if (split != part.npos && FindAbilityByName(TrimBlanks(part.substr(0, split)), slot))
            out[slot] = ParseNumber(part.substr(split + 1));
    }
}
