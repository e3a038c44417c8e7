// The colour of a tool tip's title, by the kind of the thing: 1 worn, 2 others, 3 of a house, 4, 5 a colour of its own,
// 6 gold.
#pragma once

#include "core/Geometry.h"

inline constexpr int32_t kOwnToolTipColour = 5;

Color ToolTipTitleColour(int32_t kind, Color own);
