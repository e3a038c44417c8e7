// Things to show oneself in: mounts, hats, cloaks and masks. Most of them are only for the collections.
#pragma once

#include <cstdint>

namespace demo
{
    inline constexpr int32_t kWolfMount = 390, kFoxMount = 5006, kStrawHat = 5016, kFeatherHat = 5026,
                             kFestiveCoat = 5036, kGreenCloak = 5046, kFoxMask = 5056, kSpectacles = 5066,
                             kBarrowKey = 5076, kEarrings = 5086, kBallot = 5096;
    // Titles that one can own as things: their numbers among those.
    inline constexpr int32_t kFoxTitle = 5106, kLanternTitle = 5116, kFoxTitleNumber = 3, kLanternTitleNumber = 7;
    inline constexpr int32_t kMountPoints = 30, kEarringPoints = 25; // that the collectors give
}
