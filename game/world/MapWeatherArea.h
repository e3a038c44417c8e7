// A part of a map with a weather of its own, as "NMap/MapWeatherArea.dat" keeps it. Only the weather tool edits them.
#pragma once

#include <cstdint>

struct MapWeatherArea
{
    static constexpr uint8_t kNoWeather = 255;

    bool IsUsed() const { return map != -1 && weather != kNoWeather; }

    int32_t map = -1;
    int32_t left = -1, top = -1, right = -1, bottom = -1; // cells
    uint8_t weather = kNoWeather;                         // number in the list of weathers
    uint8_t unused[3] = {};
};
static_assert(sizeof(MapWeatherArea) == 24);
