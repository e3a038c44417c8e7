// A cell of a map grid, in one word: of blocks, terrain cells (1.6 units), half or path cells (0.8) or quarter cells
// (0.4), as the operation that takes it says.
#pragma once

#include <cstdint>

struct CellKey
{
    int16_t x = 0, y = 0;

    constexpr CellKey() = default;
    constexpr CellKey(int32_t x, int32_t y) : x(int16_t(x)), y(int16_t(y)) {}

    static constexpr CellKey Unpack(int32_t packed) { return { int16_t(packed & 0xFFFF), int16_t(packed >> 16) }; }
    constexpr int32_t Pack() const { return int32_t(uint32_t(uint16_t(x)) | uint32_t(uint16_t(y)) << 16); }
    constexpr bool operator==(const CellKey&) const = default;
};
static_assert(sizeof(CellKey) == 4);

// The same cell as its block and the place within it.
struct SplitCell
{
    CellKey block, local;
    constexpr bool operator==(const SplitCell&) const = default;
};
