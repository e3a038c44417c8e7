// Lines of text over the picture, for developers.
#pragma once

#include "core/Geometry.h"
#include "engine/Forward.h"

#include <cstdint>

class NTextHelper
{
public:
    static NTextHelper& GetHelper();

    void AddText(const char16_t* text, int32_t length, Color colour, uint32_t flags, float seconds);
    void Update(float time);
    void Draw(NiRenderer* renderer, int32_t x, int32_t y, const Rect* clip);
};
