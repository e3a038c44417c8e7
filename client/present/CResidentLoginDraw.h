// Notices that slide in when friends and guild members come online.
#pragma once

#include <cstdint>

class CResidentLoginDraw
{
public:
    void Add(const char16_t* text, int32_t id, uint8_t kind, int32_t key); // kind 1: a person's id, 0: a character's
    bool HitTest(int32_t x, int32_t y) const;
    void OnClick();
    void Action();
    void Draw();
};
