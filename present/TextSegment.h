// A run of a text that is shown as one: plain characters, or an emoticon in their place.
#pragma once

#include "core/Geometry.h"

#include <cstdint>
#include <string_view>
#include <vector>

struct TextSegment
{
    int32_t start = -1; // in the text
    int32_t length = 0; // 0 for an emoticon
    bool isEmoticon = false, isAnimated = false;
    int8_t sheet = -1;
    int16_t frame = -1; // on its sheet; an animated one runs through five
    uint32_t frameStart[5] = {};
    uint32_t frameDelay[5] = {};

    void Clear() { *this = {}; }
    void Animate(uint32_t now); // to the next frame when its time has come
};

// "{E105}" is an emoticon when the dialogs' resources know it; an unknown one shows nothing.
std::vector<TextSegment> SplitEmoticons(std::u16string_view text);

// The icon onto the rectangle, with the colour's alpha.
void DrawEmoticon(const TextSegment& segment, const Rect& target, uint32_t colour);
