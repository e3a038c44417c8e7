// A table with headings, kept whole while single cells change: what stands round them stays as people wrote it.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

class TableDocument
{
public:
    bool Load(std::u16string_view path);
    bool Save(std::u16string_view path) const;

    int32_t FindColumn(std::u16string_view heading) const; // in any letter case; -1
    size_t GetRowCount() const { return rows.size(); }
    std::u16string_view GetCell(size_t row, int32_t column) const; // empty outside
    void SetCell(size_t row, int32_t column, std::u16string_view text);

private:
    std::u16string head; // the lines before the first row
    std::vector<std::u16string> headings;
    std::vector<std::vector<std::u16string>> rows;
};
