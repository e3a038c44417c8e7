// Words in pictures.
#pragma once

#include "platform/Image.h"

#include <string_view>

namespace demo
{
    struct Lettering
    {
        std::u16string_view face = u"NanumMyeongjo";
        int32_t height = 20;
        int32_t weight = 0;
        Color top = 0xFFFFFFFF, bottom = 0xFFFFFFFF;
        Color edge = 0; // a dark rim, so that the word reads on any ground
        int32_t spacing = 0;
    };
    // In the area's middle, on one line or, with a '\n', on two.
    void Write(platform::Image& picture, Rect area, std::u16string_view words, const Lettering& look);

    // A strip of digits that fill their cells, each drawn `wide` and stretched: shown as narrow as that, they stand
    // close together, though the program puts a whole cell between them.
    void WriteDigitStrip(platform::Image& picture, Rect area, int32_t wide, const Lettering& look);
}
