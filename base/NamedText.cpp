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

static std::u16string ValueText(std::u16string_view name, const FormatArg& value)
{
    if (value.kind == FormatArg::Kind::Text16 || value.kind == FormatArg::Kind::Text8)
        return Format(u"%s", value);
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

// A name that is given several times fills its places one after the other.
int32_t FillNamedText(char16_t* out, size_t capacity, const char16_t* text, std::span<const NamedValue> values)
{
    if (!text)
        text = u"";
    std::u16string result;
    std::u16string_view rest(text);
    bool complete = false, missing = false;
    std::vector<bool> isUsed(values.size());
    for (size_t open, close; (open = rest.find(u'#')) != rest.npos && (close = rest.find(u'#', open + 1)) != rest.npos;)
    {
        const std::u16string_view name = rest.substr(open + 1, close - open - 1);
        size_t value = values.size();
        for (size_t i = 0; i < values.size() && (value == values.size() || isUsed[value]); i++)
            if (PlaceName(values[i].name) == name)
                value = i;
        result += rest.substr(0, open);
        if (value == values.size())
        {
            missing = true;
            TellUnfilled(name, text);
        }
        else
        {
            result += ValueText(values[value].name, values[value].value);
            isUsed[value] = true;
        }
        rest.remove_prefix(close + 1);
        complete = true;
    }
    result += rest;
    return CopyText(out, capacity, result) == result.size() && complete && !missing;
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
