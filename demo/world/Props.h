// What the ruler may put up in his village is called like the things with these numbers.
#pragma once

#include <cstdint>

namespace demo
{
    inline constexpr int32_t kFirstProp = 461, kProps = 10;
}
