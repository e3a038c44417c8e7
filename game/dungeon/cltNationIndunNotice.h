#pragma once

#include <array>
#include <cstdint>
#include <vector>

// The notices of the nations' instance dungeon.
class cltNationIndunNotice
{
public:
    using Row = std::array<int32_t, 4>;

    void Load();
    const std::vector<Row>& GetRows() const { return rows; }

private:
    std::vector<Row> rows;
};
