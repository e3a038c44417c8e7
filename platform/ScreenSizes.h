#pragma once

#include "core/Geometry.h"

#include <vector>

namespace platform
{
    std::vector<Size> ScreenSizes(); // that the screens can be set to; none when it is not known
}
