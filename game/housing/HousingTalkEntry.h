// One line of the employees' conversation; 255 matches any button, grade, mood or extra.
#pragma once

#include <cstdint>

struct HousingTalkEntry
{
    int32_t code = 0;
    uint8_t button = 0, grade = 0, mood = 0, extra = 0;
    int32_t nextCode = 0; // below 0: what the dialog does
    int32_t textId = 0;
};
static_assert(sizeof(HousingTalkEntry) == 16);
