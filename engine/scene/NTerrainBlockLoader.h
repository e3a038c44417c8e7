// Loads the terrain blocks around the point of focus on a thread of its own and lets go of those left behind.
#pragma once

#include <cstdint>

class NTerrainBlockLoader
{
public:
    void SetFocusPosition(float x, float y);
    void Reset();
    void AddCallback(void (*callback)()); // told when blocks are loaded
    void RemoveCallback(void (*callback)());
};
