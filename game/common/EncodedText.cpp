// Notices that other players cause come from the server as numbers: which text, and what goes into its places.
#include "base/NamedText.h"
#include "base/Strings.h"
#include "game/char/Lookups.h"
#include "game/common/CommonTexts.h"
#include "game/common/Texts.h"
#include "game/common/cltCommonLogic.h"
#include "game/dungeon/cltGuildIndunMangerClient.h"
#include "game/item/cltItemManagerClient.h"
#include "game/town/cltVillageManager.h"
#include "game/world/cltMapManager.h"

#include <algorithm>
#include <optional>
#include <vector>

// The marker is "|¿？§|"; then one character whose code is the table, the text's number, and arguments behind tabs.
static constexpr std::u16string_view kMarker = u"|\u00BF\uFF1F\u00A7|";
// Counts the arguments without the text's number, which is why the reader below lets the list grow
// to eleven parts.
static constexpr size_t kMaxArguments = 10;

// How a text is filled: "name=value" for its places, or "%" and the values for printf's. A value is an argument's
// number, after a letter that says what the argument names:
//   n a number, i an item, p an item and its grade as "+5", r an item record of four arguments, g a grade,
//   m a text of the maps, M a map, v a village, d a group of the guild dungeons
struct NoticeRule
{
    // Both ends of the range belong to it: 470 to 472 covers three texts.
    int32_t table, first, last;
    const char16_t* filling;
};

// The first rule that fits is taken, so the one that covers all of table 5 must stay behind the
// other rules of that table: text 437 gets its level, text 600 is copied.
static constexpr NoticeRule kRules[] = {
    { 3, 5231, 5231, u"% 2" },
    { 3, 6370, 6370, u"charname=1 $rank=2 item=i3 $num=4" },
    { 3, 6394, 6394, u"charname=1 item=i2 $num=3" },
    { 5, 293, 293, u"% n1" },
    { 5, 329, 329, u"% n1" },
    { 5, 507, 507, u"% n1" },
    { 5, 437, 437, u"level=1" },
    { 5, 470, 472, u"level=1" },
    { 5, 477, 477, u"name1=1 name1=2" },
    { 5, 481, 484, u"itemrank=g1 auctionitem=i2 $itemnum=3" },
    { 5, 490, 494, u"itemrank=g1 auctionitem=i2 $itemnum=3" },
    { 5, 496, 496, u"itemrank=g1 auctionitem=i2 $itemnum=3" },
    { 5, 513, 513, u"% i1 i2" },
    { 5, 591, 591, u"$TOPRANK=1 itemname=i2" },
    { 5, 626, 626, u"% i1 n2" },
    { 5, 631, 631, u"itemname=i2 $useday=1 itemname2=i3 $itemnum=4" },
    { 5, 0, INT32_MAX, u"" }, // copied as it is
    { 7, 385, 385, u"% i1 n2" },
    { 7, 551, 551, u"% 1" },
    { 7, 709, 709, u"% n1 2 i2" },
    { 7, 937, 937, u"% 1 2 3" },
    { 7, 1025, 1025, u"% 1 2 3" },
    { 7, 938, 938, u"% 1 2 3 4" },
    { 7, 1026, 1026, u"% 1 2 3 4" },
    { 7, 982, 982, u"charicname=1 enemyname=2 itemname=p3 $num=5" },
    { 7, 1015, 1015, u"name=1" },
    { 7, 1016, 1018, u"name1=1 name2=2" },
    { 7, 1021, 1021, u"name1=1 name2=2" },
    { 7, 1019, 1019, u"name1=1 itemname=i2 $num=3" },
    { 7, 1068, 1068, u"% n1 2" },
    { 7, 1102, 1102, u"map=m1" },
    { 7, 1184, 1184, u"username=1 townname=v2 $guildfund=3" },
    { 7, 2058, 2058, u"mapname=m1 itemname=r2" },
    { 8, 5454, 5454, u"item=i1" },
    { 21, 663, 664, u"mapname=d1 itemname=i2" },
    { 21, 671, 671, u"mapname=M2 itemname=i3" },
};

using Arguments = std::vector<std::u16string_view>;

// Null becomes "nothing", on which Fill gives up the whole notice.
static std::optional<std::u16string> ToText(const char16_t* text)
{
    return text ? std::optional<std::u16string>(text) : std::nullopt;
}

static std::optional<std::u16string> NameOfItem(int32_t unique)
{
    // An empty name means that there is no such item.
    const std::u16string& name = ItemName({ unique });
    return name.empty() ? std::nullopt : std::optional(name);
}

static std::optional<std::u16string> ItemRecordName(const Arguments& a, size_t at)
{
    // Arguments missing at the end of the record count as 0. The item is built only for its name
    // and is gone on return.
    const auto value = [&](size_t i) { return at + i < a.size() ? int32_t(ParseInteger(a[at + i])) : 0; };
    cltItem item;
    if (!pclLogic->GetItemManager().MakeItem({ value(0) }, value(1), 0, &item))
        return std::nullopt;
    item.durability = int16_t(value(3));
    std::u16string name = item.GetFullName();
    return name.empty() ? std::nullopt : std::optional(std::move(name));
}

// What an argument names; nothing when there is no such thing.
static std::optional<std::u16string> ValueText(char16_t kind, const Arguments& arguments, size_t at)
{
    // A missing argument gives an empty text, not "nothing": the notice still appears, with a gap
    // in it.
    if (at >= arguments.size())
        return std::u16string();
    const int32_t number = int32_t(ParseInteger(arguments[at]));
    switch (kind)
    {
        case u'i': return NameOfItem(number);
        case u'p':
        {
            auto name = NameOfItem(number);
            // The grade stands right behind the item: with "p3" the item is argument 3 and the
            // grade argument 4. A grade of 0 or a missing one adds nothing.
            const int64_t grade = at + 1 < arguments.size() ? ParseInteger(arguments[at + 1]) : 0;
            if (name && grade > 0)
                *name += Format(u"+%d", grade);
            return name;
        }
        case u'r': return ItemRecordName(arguments, at);
        case u'g':
            // Grade 11 is said in a word; grade 7 reads "+7", and 0 or less gives an empty text.
            if (number == 11)
                return texts::Perfect.Get();
            return number > 0 ? Format(u"+%d", number) : std::u16string();
        case u'm': return GetText_Map(number);
        case u'M':
        {
            char16_t title[100] = {};
            return pclLogic->GetMapManager().MakeMapTitle(number, title, false, false) ? ToText(title) : std::nullopt;
        }
        case u'v': return ToText(pclLogic->GetVillageManager().GetVillageName(number));
        case u'd': return ToText(pclLogic->GetGuildIndunManager().GetIndunGroupName(number));
        default: return std::u16string(arguments[at]);
    }
}

// Either text or number holds the value, as isNumber tells. The name is a view into the rule's
// literal, which outlives it; printf rules have no names.
struct Place
{
    std::u16string_view name;
    std::u16string text;
    int64_t number = 0;
    bool isNumber = false;
};

// Turns the rule's parts into places in the order in which the rule names them, then fills the
// text by position or by name. In "charname=1 $rank=2 item=i3 $num=4" the first is copied, the
// second and fourth are read as numbers and the third becomes an item's name. If something cannot
// be found, it returns before anything is written.
static void Fill(
    const NoticeRule& rule, const char16_t* text, const Arguments& arguments, char16_t* out, size_t capacity)
{
    std::u16string_view filling(rule.filling);
    const bool printf = filling.starts_with(u"% ");
    if (printf)
        filling.remove_prefix(2);
    std::vector<Place> places;
    for (const std::u16string_view part : Split(filling, u" "))
    {
        // An empty filling yields no places, so the text passes through with nothing to fill in.
        if (part.empty())
            break;
        Place place;
        const size_t equals = part.find(u'=');
        place.name = equals == part.npos ? u"" : part.substr(0, equals);
        std::u16string_view source = equals == part.npos ? part : part.substr(equals + 1);
        // Letters lie above '9' in the character set: "i3" has the kind i, "3" has none.
        const char16_t kind = source[0] > u'9' ? source[0] : 0;
        source.remove_prefix(kind != 0);
        // Rules count arguments from 1 in a single digit, the list from 0. A rule can thus reach
        // arguments 1 to 9.
        const size_t at = size_t(source[0] - u'1');
        // A "$" in the name asks for a number just as the letter n does, and the "$" stays part of
        // the name.
        place.isNumber = kind == u'n' || place.name.starts_with(u'$');
        if (place.isNumber)
            place.number = at < arguments.size() ? ParseInteger(arguments[at]) : 0;
        else if (auto value = ValueText(kind, arguments, at))
            place.text = std::move(*value);
        else
            return;
        places.push_back(std::move(place));
    }

    const auto value = [](const Place& place)
    { return place.isNumber ? FormatArg(place.number) : FormatArg(place.text); };
    if (printf)
    {
        std::vector<FormatArg> values;
        // The values follow the rule, not the message: "% n1 2 i2" uses argument 2 twice, as it is
        // and as an item's name.
        std::ranges::transform(places, std::back_inserter(values), value);
        CopyText(out, capacity, FormatArgs(text, values));
        return;
    }
    std::vector<NamedValue> values;
    for (const Place& place : places)
        values.push_back({ place.name, value(place) });
    FillNamedText(out, capacity, text, values);
}

// Splits the message into table, text number and arguments, then finds the text and the rule that
// fills it. Plain texts pass through unchanged, so callers can hand over any notice.
void ResolveEncodedText(const char16_t* source, char16_t* out, size_t capacity)
{
    std::u16string_view rest(source ? source : u"");
    // A marker with nothing behind it is copied as well, so that rest[0] below exists.
    if (!rest.starts_with(kMarker) || rest.size() == kMarker.size())
    {
        CopyText(out, capacity, rest);
        return;
    }
    rest.remove_prefix(kMarker.size());
    const int32_t table = rest[0];
    rest.remove_prefix(1);

    Arguments parts;
    // Each part ends at its first space or line break, and at the latest after 31 characters for
    // the text's number and 63 for an argument. Parts beyond the limit are ignored.
    for (const std::u16string_view part : Split(rest, u"\t"))
        if (parts.size() <= kMaxArguments)
            parts.push_back(
                Left(part, std::min(part.find_first_of(u" \r\n"), parts.empty() ? size_t(31) : size_t(63))));
    const int32_t id = int32_t(ParseInteger(parts[0]));
    // Without arguments no rule is needed: the text is copied with its places unfilled.
    if (parts.size() == 1)
    {
        CopyText(out, capacity, GetText(id, table));
        return;
    }
    // With the number gone, the rule's argument 1 stands at index 0.
    parts.erase(parts.begin());
    const auto rule = std::ranges::find_if(
        kRules, [&](const NoticeRule& r) { return r.table == table && id >= r.first && id <= r.last; });
    // Without a rule or a text, the output keeps what the caller had in it.
    if (rule != std::end(kRules) && HasText(id, table))
        Fill(*rule, GetText(id, table), parts, out, capacity);
}

// "ab:Name" gives "Name", while "ab:" alone stays whole. The result is a view into the argument
// and must not outlive its characters.
std::u16string_view GetCharacterName(std::u16string_view name)
{
    // Players of other servers carry the server's two characters and a colon before their name.
    return name.size() > 3 && name[2] == u':' ? name.substr(3) : name;
}
