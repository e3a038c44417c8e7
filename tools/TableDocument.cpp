#include "tools/TableDocument.h"

#include "base/Strings.h"
#include "core/Case.h"
#include "platform/TextFile.h"

#include <algorithm>

static std::vector<std::u16string> Cells(std::u16string_view line)
{
    const auto cells = Split(line, u"\t");
    return { cells.begin(), cells.end() };
}

bool TableDocument::Load(std::u16string_view path)
{
    *this = {};
    platform::TextFile file(path, platform::TextMode::Read, platform::TextEncoding::Utf16);
    std::u16string line;
    bool begun = false;
    while (!begun && file.ReadLine(line))
    {
        begun = EqualNoCase(Left(line, 6), u"<data>");
        head += line + u"\n";
    }
    if (!begun || !file.ReadLine(line))
        return false;
    head += line + u"\n";
    headings = Cells(line);
    while (file.ReadLine(line) && !EqualNoCase(Left(line, 5), u"<end>"))
        rows.push_back(Cells(line));
    return true;
}

bool TableDocument::Save(std::u16string_view path) const
{
    std::u16string text = head;
    for (const std::vector<std::u16string>& row : rows)
    {
        for (size_t i = 0; i < row.size(); i++)
            text += (i ? u"\t" : u"") + row[i];
        text += u"\n";
    }
    return platform::TextFile(path, platform::TextMode::Write, platform::TextEncoding::Utf16).Write(text + u"<End>");
}

int32_t TableDocument::FindColumn(std::u16string_view heading) const
{
    const auto found =
        std::ranges::find_if(headings, [&](const std::u16string& each) { return EqualNoCase(each, heading); });
    return found == headings.end() ? -1 : int32_t(found - headings.begin());
}

std::u16string_view TableDocument::GetCell(size_t row, int32_t column) const
{
    return row < rows.size() && column >= 0 && size_t(column) < rows[row].size()
               ? std::u16string_view(rows[row][size_t(column)])
               : std::u16string_view();
}

void TableDocument::SetCell(size_t row, int32_t column, std::u16string_view text)
{
    if (row < rows.size() && column >= 0 && size_t(column) < rows[row].size())
        rows[row][size_t(column)] = text;
}
