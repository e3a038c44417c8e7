// Which maps suit the player's level.
#pragma once

#include <cstdint>
#include <vector>

class cltMapLevelBands
{
public:
    bool LoadData();
    void ListForLevel(std::vector<int32_t>& maps) const;
    bool GetStatusText(int32_t map, char16_t* out, int32_t capacity) const;
};
