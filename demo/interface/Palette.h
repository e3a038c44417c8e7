// The colours that the demo's windows and pictures share.
#pragma once

#include "core/Geometry.h"

inline constexpr Color kGold = 0xFFE6CC8A, kDimText = 0xFFB9BDC8, kGrey = 0xFFA8AEBA; // letters
inline constexpr Color kBrass = 0xFF9C8350, kSteel = 0xFF262C38, kNight = 0xFF14171E; // frames and their ground
