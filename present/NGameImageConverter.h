// Pictures of the game data: a file that the patcher still has to bring is waited for.
#pragma once

#include "platform/Gpu.h"
#include "platform/Image.h"

#include <memory>
#include <string_view>

class NGameImageConverter
{
public:
    static platform::ImageInfo ReadImageInfo(std::u16string_view path); // no size when it is missing
    static platform::Image ReadImage(std::u16string_view path);         // empty when it is missing
};

// For drawing on the screen; null when the file is missing.
std::shared_ptr<platform::gpu::Texture> LoadScreenPicture(std::u16string_view path);
