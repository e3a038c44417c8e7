// Which maps suit the player's level, and who may hunt there: for his diary.
#pragma once

#include <cstdint>
#include <vector>

class cltMapLevelBands
{
public:
    static std::vector<int32_t> ListForLevel(int32_t level); // the hardest first
    static const char16_t* GetStatusText(int32_t map);
};
