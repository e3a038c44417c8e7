// A table with headings whose cells change one by one: what stands round them stays as people wrote it, and so does
// what others write into the file meanwhile.
#pragma once

#include "base/NDataLoader.h"

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

class TableDocument
{
public:
    bool Load(std::u16string_view newPath);
    bool Save(); // what was changed here; to go on with, it is loaded anew

    int32_t FindColumn(std::u16string_view heading) const { return table.FindHeaderColumn(heading); } // -1 none
    size_t GetRowCount() const { return rows.size(); }
    std::u16string_view GetCell(size_t row, int32_t column) const; // empty outside
    void SetCell(size_t row, int32_t column, std::u16string_view text);

private:
    using Rows = std::vector<std::vector<std::u16string>>;

    std::u16string path;
    NDataLoader table;
    Rows rows, read; // as they are, and as they were read
};
