// A picture as a model: what windows load to move it about, and to let it shine over their controls.
#pragma once

#include "platform/Image.h"

#include <string>

namespace demo
{
    // Writes both into NGimg; the name may have a folder in front. Half as wide and high as it will be, in pixels;
    // a flash is gone after so many seconds.
    bool SavePictureModel(const std::u16string& name, const platform::Image& picture, float half, float seconds = 0);
}
