// Pictures by the paths that game data writes: in the language's folder first.
#pragma once

#include "platform/Image.h"

#include <string_view>

class NGameImageConverter
{
public:
    bool ReadImageInfo(std::string_view path, platform::ImageInfo& info);
    platform::Image ReadImage(std::string_view path); // empty when it is missing
};
