// The marks over furniture: praise and wear.
#pragma once

#include <cstdint>

class FurnitureMarks
{
public:
    void SetGoodEyeActive(bool on);
    void RequestGoodEyeList();
    void ResetMarks();
    void MarkDurability();
};
