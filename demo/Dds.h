// Writes pictures as the game reads them: .dds with smaller levels, and .tga.
#pragma once

#include "platform/Image.h"

#include <string_view>

namespace demo
{
    bool SaveDds(std::u16string_view path, const platform::Image& levels);      // Rgba8, Bc1, Bc3
    bool SaveTexture(std::u16string_view path, const platform::Image& picture); // for models: .dds in blocks
    bool SaveTga(std::u16string_view path, const platform::Image& picture);     // its first level
}
