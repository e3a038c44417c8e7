/*
 * Loads the furniture table into a list when constructed and answers lookups by code, item,
 * decoration or position with pointers into that list. While loading, the letters of a row are
 * turned to capitals, and the first space letter decides where the piece is placed. The same
 * letters later give the readable texts for spaces and styles, through two small tables of text
 * numbers.
 */
#include "game/housing/cltHousingSofumInfo.h"

#include "base/ReadTable.h"
#include "game/common/Texts.h"

#include <algorithm>
#include <iterator>
#include <span>

static constexpr size_t kMaxLetters = 64;

struct Letter
{
    char16_t letter;
    int32_t text; // in the ItemHelper table
};
static constexpr Letter kSpaces[] = { { u'F', 905 }, { u'U', 905 }, { u'T', 906 }, { u'W', 907 }, { u'P', 907 },
    { u'C', 907 }, { u'E', 908 } };
static constexpr Letter kStyles[] = { { u'A', 895 }, { u'B', 896 }, { u'W', 897 }, { u'S', 898 }, { u'L', 899 },
    { u'T', 900 }, { u'P', 901 }, { u'F', 902 }, { u'M', 903 }, { u'G', 904 } };

// Cuts the text to 64 letters and raises a to z; other characters stay as they are. The tables of
// letters hold capitals, so lower case would not be found in them.
static std::u16string UpperLetters(std::u16string_view text)
{
    std::u16string letters(text.substr(0, kMaxLetters));
    std::ranges::transform(
        letters, letters.begin(), [](char16_t c) { return c >= u'a' && c <= u'z' ? char16_t(c - 32) : c; });
    return letters;
}

// The first letter alone decides: "FW" is placed as Floor, though its text names both spaces. An
// empty or unknown text gives Nowhere.
static int32_t FindPlacement(std::u16string_view spaces)
{
    switch (spaces.empty() ? u'\0' : spaces[0])
    {
        case u'F':
        case u'T': return SofumKind::Floor;
        case u'C':
        case u'W': return SofumKind::Wall;
        case u'U': return SofumKind::Tile;
        case u'P': return SofumKind::Wallpaper;
        case u'E': return SofumKind::Field;
        default: return SofumKind::Nowhere;
    }
}

static int32_t FindStorage(std::u16string_view name)
{
    return name == u"cabinet" ? SofumKind::Cabinet
           : name == u"ice"   ? SofumKind::Ice
           : name == u"etc"   ? SofumKind::Other
                              : SofumKind::StoresNothing;
}

cltHousingSofumInfo::cltHousingSofumInfo()
{
    std::u16string spaces, styles, storage;
    int32_t flag1, flag2;
    SofumKind row;
    const auto take = [&]
    {
        row.spaces = UpperLetters(spaces);
        row.styles = UpperLetters(styles);
        // The specs keep the spelling of the table, while spaces and styles hold the capital
        // letters.
        row.specs[1] = ToNarrow(spaces);
        row.specs[2] = ToNarrow(styles);
        row.placement = FindPlacement(row.spaces);
        row.storage = FindStorage(storage);
        row.flag1 = flag1 != 0;
        row.flag2 = flag2 != 0;
        kinds.push_back(row);
    };
    ReadTable(u"NModel/HousingSofumInfo.ndt", nullptr, take, row.code, row.decoration, row.item.unique,
        row.item.variant, kSkipCell, row.specs[0], spaces, styles, row.specs[3], storage, row.specs[4], flag1, flag2);
}

template <class Test>
static const SofumKind* Find(const std::vector<SofumKind>& kinds, Test test)
{
    // The first match in table order wins. The pointer leads into the list, so it holds as long as
    // the list is neither changed nor destroyed.
    const auto found = std::ranges::find_if(kinds, test);
    return found == kinds.end() ? nullptr : &*found;
}

const SofumKind* cltHousingSofumInfo::FindListEntryById(int32_t code) const
{
    return Find(kinds, [=](const SofumKind& kind) { return kind.code == code; });
}

const SofumKind* cltHousingSofumInfo::FindSofumKindRecordByItem(ItemKind item) const
{
    return Find(kinds, [=](const SofumKind& kind) { return kind.item == item; });
}

const SofumKind* cltHousingSofumInfo::FindByDecoration(int32_t decoration) const
{
    // Rows may carry 0 for no decoration, so 0 and less never match.
    return decoration <= 0 ? nullptr
                           : Find(kinds, [=](const SofumKind& kind) { return kind.decoration == decoration; });
}

const SofumKind* cltHousingSofumInfo::GetSofumKindAt(int32_t position) const
{
    return position >= 0 && size_t(position) < kinds.size() ? &kinds[size_t(position)] : nullptr;
}

int32_t cltHousingSofumInfo::FindSofumKindByItem(ItemKind item) const
{
    if (item.unique < 1)
        return 0;
    const SofumKind* const kind = FindSofumKindRecordByItem(item);
    // -1 means that an item was given but is no furniture, which differs from the 0 for no item.
    return kind ? kind->code : -1;
}

// The list ends at the first letter that has no text.
static std::u16string JoinTexts(std::u16string_view letters, std::span<const Letter> texts)
{
    std::u16string joined;
    for (const char16_t letter : letters)
    {
        const auto known = std::ranges::find(texts, letter, &Letter::letter);
        if (known == texts.end())
            break;
        // The slash goes before each text but the first: "FW" joins texts 905 and 907 with one
        // slash between them.
        joined.append(joined.empty() ? u"" : u"/").append(GetText_ItemHelper(known->text));
    }
    return joined;
}

std::u16string cltHousingSofumInfo::GetSofumSpaceText(int32_t code) const
{
    const SofumKind* const kind = FindListEntryById(code);
    return kind ? JoinTexts(kind->spaces, kSpaces) : std::u16string();
}

std::u16string cltHousingSofumInfo::GetSofumStyleText(int32_t code) const
{
    const SofumKind* const kind = FindListEntryById(code);
    return kind ? JoinTexts(kind->styles, kStyles) : std::u16string();
}
