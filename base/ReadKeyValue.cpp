/*
 * Finds a setting by scanning a section's rows, each rebuilt as one line so that tabs around the
 * sign do no harm.
 */
#include "base/ReadKeyValue.h"

#include "base/Strings.h"
#include "core/Case.h"

bool ReadKeyValue(NDataReader& table, std::u16string_view section, std::u16string_view key, std::u16string_view& value)
{
    constexpr size_t longest = 128;
    if (!table.BeginSection(section))
        return false;
    for (; !table.IsEnd(); table.NextLine())
    {
        const std::vector<std::u16string_view> cells = table.GetRowColumns();
        if (cells.empty())
            continue;
        const char16_t* const begin = cells.front().data();
        // Spans from the first cell to the last, which requires cells that are views into one
        // text.
        const std::u16string_view line(begin, size_t(cells.back().data() + cells.back().size() - begin));
        const size_t sign = line.substr(0, longest).find(u'=');
        if (sign == line.npos || !EqualNoCase(TrimBlanks(line.substr(0, sign)), key))
            continue;
        // The limit covers the whole line: with the sign at 5, at most 122 characters of value
        // remain.
        value = TrimBlanks(line.substr(sign + 1, longest - sign - 1));
        return true;
    }
    return false;
}
