/*
 * Keeps the table of monster item groups in memory and moves it between two file forms, a text
 * with three sections and a binary of raw records. Load picks the form by preference and by what
 * exists, fills the table with fresh groups and hands over to ReadText or ReadBinary. Save first
 * resets the free drops, then writes either MakeText's result or the records as they lie in
 * memory. Groups, bands and drops are known by position alone, so both directions must keep the
 * same order.
 */
#include "tools/GroupItemTable.h"

#include "base/ShowMessageBoxF.h"
#include "base/Strings.h"
#include "core/Case.h"
#include "game/char/Lookups.h"
#include "platform/TextFile.h"

#include <algorithm>
#include <cstring>

static constexpr char16_t kText[] = u"Item/GroupItemInfo.ndt", kBinary[] = u"Item/GroupItemInfo.dat";
// ReadText remembers its section as a pointer to one of these arrays and compares addresses, not
// text.
static constexpr char16_t kNames[] = u"[GroupItemInfo]", kLevels[] = u"[GroupItemProbabilitySet]",
                          kDrops[] = u"[KindItemProbability]";

std::u16string GroupItemTable::NameOf(const MonsterItemGroup& group) { return std::u16string(group.name); }

// The rate is in hundredths of a percent: 250 with min 1 and max 3 reads "([2.50]%, [1]~[3])"
// behind the name. An item without a name gives an empty string.
std::u16string DescribeDrop(const DropEntry& drop)
{
    const std::u16string& name = ItemName({ drop.unique });
    return !name.empty() ? Format(u"%s ([%3.2f]%%, [%d]~[%d])", name, double(drop.rate) / 100, drop.min, drop.max)
                         : std::u16string();
}

bool GroupItemTable::Load(Form preferred)
{
    const bool hasText = platform::FileExists(kText);
    const std::optional<std::string> bytes = platform::ReadFile(kBinary);
    if (!hasText && !bytes)
    {
        if (preferred == Form::Text)
            ShowMessageBoxF(u"aodlgs", u"Adasl:%s", kText);
        else
            ShowMessageBoxF(u"GroupItemInfo", u"GroupItemInfo\ndat도 없고 ndt도 없습니다.");
        return false;
    }
    // Fresh groups go in before reading, so whatever a short file leaves out holds defaults and
    // nothing of an earlier load. When neither file exists, the old table stays.
    groups.assign(kGroups, {});
    // The preference only decides when both forms exist; otherwise the one present is read. The
    // binary branch is reached only with bytes in hand.
    if (hasText && (preferred == Form::Text || !bytes))
        ReadText(kText);
    else
        ReadBinary(*bytes);
    return true;
}

// --- The text form: a section for the names, one for the levels, one for the items, each a line of its own -----------

void GroupItemTable::ReadText(const std::u16string& path)
{
    platform::TextFile file(path, platform::TextMode::Read, platform::TextEncoding::Utf16);
    const char16_t* section = nullptr;
    size_t row = 0;
    for (std::u16string line; file.ReadLine(line); row++)
    {
        const std::u16string_view words = TrimBlanks(line);
        if (words.starts_with(u"//") || (words.empty() && section != kNames)) // an empty name is a free group
        {
            // Takes back the loop's row++, so skipped lines don't use up a position. At row 0 this
            // wraps round and the increment brings it back to 0.
            row--;
            continue;
        }
        const char16_t* begun = nullptr;
        for (const char16_t* const each : { kNames, kLevels, kDrops })
            if (EqualNoCase(words, each)) // a group may be called "[Boss]"
                begun = each;
        if (begun)
        {
            section = begun;
            // The loop's row++ turns this into 0 for the line after the heading.
            row = size_t(-1);
        }
        else if (section == kNames && row < kGroups)
            groups[row].name = line;
        else if (section == kLevels && row < kGroups * kBands)
            groups[row / kBands].bands[row % kBands].level = int32_t(ParseInteger(line));
        else if (section == kDrops && row < kGroups * kBands * kItems)
        {
            auto cells = Split(line, u"\t");
            // The resize also pads a short line, so the four reads below stay in range.
            cells.resize(4); // people write remarks behind them
            // The row counts drops through all bands and groups: row kItems * kBands + kItems + 2
            // is drop 2 of band 1 in group 1. The file has max before min, as MakeText writes it.
            groups[row / kItems / kBands].bands[row / kItems % kBands].drops[row % kItems] = {
                .unique = int32_t(ParseInteger(cells[0])),
                .rate = int32_t(ParseInteger(cells[1])),
                .max = int32_t(ParseInteger(cells[2])),
                .min = int32_t(ParseInteger(cells[3]))
            };
        }
    }
}

std::u16string GroupItemTable::MakeText() const
{
    std::u16string text = Format(u"\n%s\n", kNames);
    // A free group still gets its empty line, which ReadText counts; without it the later names
    // would move up.
    for (const MonsterItemGroup& group : groups)
        text += NameOf(group) + u"\n";
    text += Format(u"\n%s\n", kLevels);
    for (const MonsterItemGroup& group : groups)
        for (const MonsterItemGroup::Band& band : group.bands)
            text += Format(u"%d\n", band.level);
    text += Format(u"\n%s\n", kDrops);
    for (const MonsterItemGroup& group : groups)
        for (const MonsterItemGroup::Band& band : group.bands)
            for (const DropEntry& drop : band.drops)
                text += Format(u"%d\t%d\t%d\t%d\n", drop.unique, drop.rate, drop.max, drop.min);
    return text + u"\n";
}

// --- The binary form: the records; an old one has only ten items in a band -------------------------------------------

void GroupItemTable::ReadBinary(const std::string& bytes)
{
    constexpr size_t oldItems = 10;
    // The old record as it lies in the file. The assert below holds its size: 100 bytes of name
    // and 15 bands of 4 + 10 * 16 bytes make 2560.
    struct OldGroup
    {
        char16_t name[50];
        struct
        {
            int32_t level;
            DropEntry drops[oldItems];
        } bands[kBands];
    };
    static_assert(sizeof(OldGroup) == 2560);

    // Only the exact total size tells an old file. Any other is taken as current records, and the
    // copy stops at the shorter of file and table.
    if (bytes.size() != kGroups * sizeof(OldGroup))
    {
        std::memcpy(groups.data(), bytes.data(), std::min(bytes.size(), kGroups * sizeof(MonsterItemGroup)));
        return;
    }
    for (size_t i = 0; i < groups.size(); i++)
    {
        OldGroup old;
        std::memcpy(&old, bytes.data() + i * sizeof old, sizeof old);
        groups[i].name = old.name;
        for (int32_t band = 0; band < kBands; band++)
        {
            groups[i].bands[band].level = old.bands[band].level;
            // Fills the first ten drops; those behind them keep the defaults from Load.
            std::ranges::copy(old.bands[band].drops, groups[i].bands[band].drops);
        }
    }
}

bool GroupItemTable::Save(Form form)
{
    // Done for both forms and on the table itself, so the reset stays in memory even if writing
    // fails. Apart from min, a free drop gets DropEntry's defaults.
    for (MonsterItemGroup& group : groups)
        for (MonsterItemGroup::Band& band : group.bands)
            for (DropEntry& drop : band.drops)
                if (!drop.unique)
                    drop = { .min = 0 }; // as the servers know a free one
    const char16_t* const path = form == Form::Text ? kText : kBinary;
    const bool written =
        form == Form::Text
            ? platform::TextFile(path, platform::TextMode::Write, platform::TextEncoding::Utf16).Write(MakeText())
            : platform::WriteFile(
                  path, { reinterpret_cast<const char*>(groups.data()), groups.size() * sizeof(MonsterItemGroup) });
    if (!written)
        ShowMessageBoxF(u"aodlgs", u"Adasl:%s", path);
    return written;
}
