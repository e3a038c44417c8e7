// A table with headings whose cells change one by one: what stands round them stays as people wrote it.
#pragma once

#include "base/NDataLoader.h"

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

class TableDocument
{
public:
    bool Load(std::u16string_view path);
    bool Save(std::u16string_view path);

    int32_t FindColumn(std::u16string_view heading) const { return table.FindHeaderColumn(heading); } // -1 none
    size_t GetRowCount() const { return rows.size(); }
    std::u16string_view GetCell(size_t row, int32_t column) const; // empty outside
    void SetCell(size_t row, int32_t column, std::u16string_view text);

private:
    NDataLoader table; // as it was read
    std::vector<std::vector<std::u16string>> rows;
};
