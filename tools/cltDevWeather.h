// The developers' window on the weather.
#pragma once

#include <cstdint>

class cltDevWeather
{
public:
    void SetFirstCorner(int32_t x, int32_t y);
    void SetSecondCorner(int32_t x, int32_t y);
};
