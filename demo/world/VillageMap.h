// The files of the demo village's map.
#pragma once

#include "engine/CellKey.h"

#include <string_view>
#include <vector>

namespace demo
{
    inline constexpr const char* kVillageMap = "nmap\\sample1\\sample1"; // without its ending

    // Heights of the whole map at the corners of its cells, computed once.
    float CornerHeight(int32_t x, int32_t y); // rows from the north

    // Path cells that something stands on; the map is written with them blocked.
    class BlockedCells
    {
    public:
        BlockedCells();
        void Block(float x, float y, float radius);
        void BlockBox(float x, float y, float halfWidth, float halfDepth, float yaw);
        bool IsBlocked(CellKey cell) const;

    private:
        std::vector<bool> cells;
    };

    bool WriteMapFile(const BlockedCells& blocked);
    bool WriteBattleMap(); // a piece of it; after its files

    uint32_t FindDoodadKind(std::u16string_view model); // 0: there is none of that name
}
