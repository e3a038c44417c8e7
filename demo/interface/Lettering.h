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
    void Write(platform::Image& picture, Rect area, std::u16string_view words, const Lettering& look); // in its middle
}
