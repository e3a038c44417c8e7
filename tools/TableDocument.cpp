/*
 * Holds a table twice, as it was read and as it was changed. Save reads the file anew and passes
 * its rows through, replacing just the cells in which the two copies differ, so other people's
 * changes to other cells survive.
 */
#include "tools/TableDocument.h"

#include "base/OneLine.h"

#include <algorithm>
#include <deque>
#include <functional>
#include <map>

static constexpr size_t kMaxColumns = 120;

bool TableDocument::Load(std::u16string_view newPath)
{
    path = newPath;
    rows.clear();
    read.clear();
    if (!table.LoadFile(path) || !table.FindDataBegin())
        return false;
    std::u16string_view cells[kMaxColumns];
    // A cell that the row lacks has a null pointer, while an empty one still points into the text
    // and is kept.
    while (table.ReadRow(cells))
        rows.emplace_back(cells, std::ranges::find(cells, nullptr, &std::u16string_view::data)); // those that it has
    read = rows;
    return true;
}

bool TableDocument::Save()
{
    // Rows are known by their first cell; of several with the same by their order.
    std::map<std::u16string, std::deque<size_t>, std::less<>> places;
    for (size_t row = 0; row < read.size(); row++)
        if (!read[row].empty())
            places[read[row][0]].push_back(row);

    NDataLoader now;
    if (!now.LoadFile(path) || !now.FindDataBegin() || !now.SaveBegin(path))
        return false;
    now.WriteHead();
    now.MarkWritePosition();
    std::u16string_view cells[kMaxColumns];
    while (now.ReadRow(cells))
    {
        const auto place = places.find(cells[0]);
        // A row that was added meanwhile has no place here and gets no changes.
        if (place != places.end() && !place->second.empty())
        {
            const size_t row = place->second.front();
            place->second.pop_front();
            for (size_t i = 0; i < rows[row].size() && cells[i].data(); i++)
                if (rows[row][i] != read[row][i])
                    now.WriteColumn(int32_t(i), rows[row][i]);
        }
        now.EndRow();
    }
    now.WriteEndTag();
    return now.SaveEnd();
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
        rows[row][size_t(column)] = OneLine(text); // a break would end the row, a tab the cell
}
