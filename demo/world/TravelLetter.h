// What a mercenary needs to go to another hero of the account.
#pragma once

#include <cstdint>

namespace demo
{
    inline constexpr int32_t kTravelLetter = 342;
}
