// Writes tables of the game: wide text with its mark.
#pragma once

#include "core/Format.h"

#include <initializer_list>
#include <string>
#include <string_view>
#include <vector>

namespace demo
{
    bool SaveTable(std::u16string_view path, std::u16string_view text); // with the folders on its way

    // The common form: <data>, a line of headings, rows.
    bool SaveRows(std::u16string_view path, std::u16string_view headings, std::u16string_view rows);

    // A row of so many columns that a table says nothing in most of them. They are counted from 1.
    class TableRow
    {
    public:
        explicit TableRow(int32_t columns) : cells(size_t(columns), u"0") {}

        TableRow& Fill(std::initializer_list<int32_t> columns, std::u16string_view text)
        {
            for (const int32_t column : columns)
                cells.at(size_t(column) - 1) = text;
            return *this;
        }
        TableRow& Set(int32_t column, const char16_t* text) { return Fill({ column }, text); }
        TableRow& Set(int32_t column, int32_t number) { return Fill({ column }, Format(u"%d", number)); }

        std::u16string Text() const;

    private:
        std::vector<std::u16string> cells;
    };
}
