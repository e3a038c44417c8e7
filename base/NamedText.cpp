#include "base/NamedText.h"

#include "core/Log.h"

#include <algorithm>
#include <cmath>
#include <set>
#include <vector>

static double Real(const FormatArg& value)
{
    return value.kind == FormatArg::Kind::Real ? value.real : double(int64_t(value.integer));
}

std::u16string EndColours(std::u16string_view text)
{
    constexpr std::u16string_view begin = u"<C", end = u"</C>";
    constexpr size_t length = 5; // "<C05>"
    std::u16string ended(text);
    const size_t last = text.rfind(end);
    for (size_t at = text.find(begin, last == text.npos ? 0 : last); at != text.npos; at = text.find(begin, at + 1))
        if (text.size() - at >= length && text[at + length - 1] == u'>')
            return ended.append(end);
    return ended;
}

static std::u16string ValueText(std::u16string_view name, const FormatArg& value)
{
    if (value.kind == FormatArg::Kind::Text16 || value.kind == FormatArg::Kind::Text8)
        return EndColours(Format(u"%s", value));
    if (name.starts_with(u"$.") || (name.starts_with(u"$*") && Real(value) != std::trunc(Real(value))))
        return Format(u"%3.1f", Real(value));
    if (name.starts_with(u"$*"))
        return Format(u"%3.0f", Real(value));
    const int64_t number = value.kind == FormatArg::Kind::Real ? int64_t(value.real) : int64_t(value.integer);
    return name.starts_with(u'$') ? GroupedNumber(number) : Format(u"%I64d", number);
}

static std::u16string_view PlaceName(std::u16string_view name)
{
    if (name.starts_with(u"$8") || name.starts_with(u"$.") || name.starts_with(u"$*"))
        return name.substr(2);
    return name.starts_with(u'$') || name.starts_with(u'%') ? name.substr(1) : name;
}

// Each is told once, as missing texts are.
static void TellUnfilled(std::u16string_view name, std::u16string_view text)
{
    static thread_local std::set<std::u16string, std::less<>> told;
    if (told.emplace(text).second)
        LogWarning("nothing for #%s# in \"%s\"", name, text);
}

namespace
{
    constexpr size_t kNone = size_t(-1);

    struct Place
    {
        size_t begin; // of "#name#"
        std::u16string_view name;
        size_t value = kNone;
    };

    std::vector<Place> FindPlaces(std::u16string_view text)
    {
        std::vector<Place> places;
        size_t close = 0;
        for (size_t open = 0;
             (open = text.find(u'#', open)) != text.npos && (close = text.find(u'#', open + 1)) != text.npos;
             open = close + 1)
            places.push_back({ open, text.substr(open + 1, close - open - 1) });
        return places;
    }

    // A name that is given several times fills its places one after the other. A place whose name nobody gives takes
    // what is left, in order: not every edition writes the names alike.
    void GiveValues(std::vector<Place>& places, std::u16string_view text, std::span<const NamedValue> values)
    {
        std::vector<bool> isUsed(values.size());
        for (Place& place : places)
        {
            for (size_t i = 0; i < values.size() && (place.value == kNone || isUsed[place.value]); i++)
                if (PlaceName(values[i].name) == place.name)
                    place.value = i;
            if (place.value != kNone)
                isUsed[place.value] = true;
        }
        for (Place& place : places)
        {
            if (place.value != kNone)
                continue;
            TellUnfilled(place.name, text);
            const auto left = size_t(std::ranges::find(isUsed, false) - isUsed.begin());
            if (left == values.size())
                continue;
            place.value = left;
            isUsed[left] = true;
        }
    }
}

int32_t FillNamedText(char16_t* out, size_t capacity, const char16_t* text, std::span<const NamedValue> values)
{
    const std::u16string_view whole(text ? text : u"");
    std::vector<Place> places = FindPlaces(whole);
    GiveValues(places, whole, values);
    std::u16string result;
    size_t end = 0; // of the last place
    for (const Place& place : places)
    {
        result += whole.substr(end, place.begin - end);
        if (place.value != kNone)
            result += ValueText(values[place.value].name, values[place.value].value);
        end = place.begin + place.name.size() + 2;
    }
    result += whole.substr(end);
    const bool isComplete = !places.empty() && std::ranges::find(places, kNone, &Place::value) == places.end();
    return CopyText(out, capacity, result) == result.size() && isComplete;
}

std::u16string GroupedNumber(int64_t value, std::u16string_view suffix)
{
    std::u16string text = Format(u"%I64u", value < 0 ? 0 - uint64_t(value) : uint64_t(value));
    for (size_t at = text.size(); at > 3;)
        text.insert(at -= 3, 1, u',');
    if (value < 0)
        text.insert(0, 1, u'-');
    if (!suffix.empty())
        text.append(u" ").append(suffix);
    return text;
}

void FormatGroupedNumber(int64_t value, char16_t* out, size_t capacity, const char16_t* suffix)
{
    CopyText(out, capacity, GroupedNumber(value, suffix ? suffix : u""));
}
