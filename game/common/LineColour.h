// The colours of the lines that the game writes over its picture.
#pragma once

#include <cstdint>

enum LineColour : int32_t
{
    kLineWhite,
    kLineRed,
    kLineGold,
    kLineGreen,
    kLineLightGreen,
};
