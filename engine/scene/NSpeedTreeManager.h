// The trees of the worlds.
#pragma once

#include <cstdint>

class NSpeedTreeManager
{
public:
    void SetQuality(int32_t quality); // 0 … 2
    void SetLodDistances(float nearDistance, float farDistance);
    void SetBillboardSupport(bool on);
    void SetDrawing(bool on);
};

NSpeedTreeManager* GetSpeedTreeManager();
