// For the two tables whose sections are written <Data>: the keyboard on the screen and the names of a map's parts.
#pragma once

#include "base/ReadTable.h"

template <class Row, class... Columns>
bool ReadAngleSection(std::u16string_view path, std::u16string_view section, Row&& row, Columns&... columns)
{
    NDataReader table;
    if (!table.Load(path, NDataReader::kAngleSections))
        return false;
    if (table.BeginSection(section))
        for (; !table.IsEnd(); table.NextLine())
            if (table.ReadRow(columns...) && !RunRow(row))
                break;
    return true;
}
