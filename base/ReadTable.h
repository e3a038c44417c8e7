// How every table is loaded. The columns are variables, filled in the order of the cells before the row's function
// runs; their types say how a cell is read (TableCells.h).
//
//     int32_t index, rate;
//     char16_t key[128];
//     return ReadTable(u"CharInfo\\EscapeRate.ndt", "cltAttackTypeInfoManager::SetEscapeRate",
//         [&] { AddEscapeRate(index, key, rate); },
//         index, key, rate);
//
// A function that answers false ends the reading. A table that cannot be loaded shows the box "LoadFail EscapeRate.ndt"
// with that caption, or none when the caption is null.
#pragma once

#include "base/NDataLoader.h"
#include "base/NDataReader.h"

#include <string_view>
#include <type_traits>

struct TableFault
{
    TableFault(const char* caption, const char* text = nullptr) : caption(caption), text(text) {}
    TableFault(std::nullptr_t) : caption(nullptr), text(nullptr) {}

    const char* caption;
    const char* text; // in place of "LoadFail <file>"
};

bool ReportTableFault(std::u16string_view path, const TableFault& fault); // always false

template <class Row>
bool RunRow(Row& row)
{
    if constexpr (std::is_same_v<std::invoke_result_t<Row>, bool>)
        return row();
    else
        return row(), true;
}

// <data>, headings, rows, <end>
template <class Row, class... Columns>
bool ReadTable(std::u16string_view path, TableFault fault, Row&& row, Columns&... columns)
{
    NDataLoader table;
    if (!table.LoadFile(path) || (!table.FindDataBegin() && table.HasText()))
        return ReportTableFault(path, fault);
    while (table.ReadRow(columns...) && RunRow(row))
        ;
    return true;
}

// [SECTION], rows
template <class Row, class... Columns>
bool ReadSection(
    std::u16string_view path, TableFault fault, std::u16string_view section, Row&& row, Columns&... columns)
{
    NDataReader table;
    if (!table.Load(path))
        return ReportTableFault(path, fault);
    if (table.BeginSection(section))
        for (; !table.IsEnd(); table.NextLine())
            if (table.ReadRow(columns...) && !RunRow(row))
                break;
    return true;
}

// The rows above all sections, or those of the first one
template <class Row, class... Columns>
bool ReadFirstSection(std::u16string_view path, TableFault fault, Row&& row, Columns&... columns)
{
    NDataReader table;
    if (!table.Load(path))
        return ReportTableFault(path, fault);
    for (table.BeginFirstSection(); !table.IsEnd(); table.NextLine())
        if (table.ReadRow(columns...) && !RunRow(row))
            break;
    return true;
}

// A table that editions have in either form
template <class Row, class... Columns>
bool ReadAnyTable(std::u16string_view path, TableFault fault, Row&& row, Columns&... columns)
{
    NDataLoader table;
    if (table.LoadFile(path) && table.FindDataBegin())
    {
        while (table.ReadRow(columns...) && RunRow(row))
            ;
        return true;
    }
    NDataReader rows;
    if (!rows.Load(path))
        return ReportTableFault(path, fault);
    bool hasRows = false, hasCells = false;
    for (rows.BeginFirstSection(); !rows.IsEnd(); rows.NextLine())
        if (rows.ReadRow(columns...))
        {
            hasRows = true;
            hasCells = hasCells || sizeof...(columns) == 1 || rows.GetRowColumns().size() > 1;
            if (!RunRow(row))
                break;
        }
    return !hasRows || hasCells || ReportTableFault(path, fault);
}
