// One mouse event on its way from the window to the input step.
#pragma once

#include <cstdint>

struct MouseInputRecord
{
    enum Kind : int16_t
    {
        kNoPress = -1,
        kLeftPress = 1,
        kRightPress = 2,
    };

    int16_t kind = kNoPress;
    int16_t x = -1;
    int16_t y = -1;
    uint8_t flag = 0;
    int16_t value1 = 0; // button or wheel
    int16_t value2 = 0;
    void* object = nullptr;
};
