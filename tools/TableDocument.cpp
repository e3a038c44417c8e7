#include "tools/TableDocument.h"

#include <algorithm>

static constexpr size_t kMaxColumns = 120;

bool TableDocument::Load(std::u16string_view path)
{
    rows.clear();
    if (!table.LoadFile(path) || !table.FindDataBegin())
        return false;
    std::u16string_view cells[kMaxColumns];
    while (table.ReadRow(cells))
        rows.emplace_back(cells, std::ranges::find(cells, nullptr, &std::u16string_view::data)); // those that it has
    return true;
}

bool TableDocument::Save(std::u16string_view path)
{
    table.Rewind();
    if (!table.FindDataBegin() || !table.SaveBegin(path))
        return false;
    table.WriteHead();
    table.MarkWritePosition();
    std::u16string_view before[kMaxColumns];
    for (const std::vector<std::u16string>& row : rows)
    {
        table.ReadRow(before);
        for (size_t i = 0; i < row.size(); i++)
            if (row[i] != before[i])
                table.WriteColumn(int32_t(i), row[i]);
        table.EndRow();
    }
    table.WriteEndTag();
    return table.SaveEnd();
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
