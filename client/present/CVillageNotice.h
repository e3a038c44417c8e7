// The notice board of a village, shown beside the pointer.
#pragma once

#include <cstdint>

class CVillageNotice
{
public:
    bool SetEnabled(bool on, int32_t x, int32_t y); // true: ask the server for the text
    void SetText(const char16_t* text, bool show);
    void Draw();
};
