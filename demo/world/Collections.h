// What the collection books want, and the sets that earn something.
#pragma once

#include "demo/world/Wardrobe.h"

#include <cstdint>

namespace demo
{
    struct Collected
    {
        int32_t unique;
        int32_t book;  // as the client numbers them
        int32_t place; // a better thing has that of the plain one
    };
    inline constexpr Collected kCollected[] = { { 101, 21, 0 }, { 102, 24, 0 }, { 103, 21, 1 }, { 104, 21, 2 },
        { 151, 22, 0 }, { 152, 22, 1 }, { 153, 22, 2 }, { 154, 22, 3 }, { 155, 22, 4 }, { kWolfMount, 0, 0 },
        { kFoxMount, 0, 1 }, { kFoxMask, 4, 0 }, { kSpectacles, 4, 1 }, { kStrawHat, 2, 0 }, { kFeatherHat, 7, 0 },
        { kFestiveCoat, 3, 0 }, { kGreenCloak, 3, 1 }, { kBarrowKey, 6, 0 } };
}
