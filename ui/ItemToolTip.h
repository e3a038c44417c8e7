// The texts of an item's tool tip: a title and up to six sections. A selector's first character puts its section into a
// column: "#" the second, "$" the third, else the first.
#pragma once

#include "core/Geometry.h"

#include <array>
#include <string>

struct ItemToolTip
{
    bool compare = false;       // two items side by side: the sections themselves name their column
    bool titleOverride = false; // the title keeps its own colour there too
    std::u16string title;
    std::array<std::u16string, 6> sections;
    std::array<std::u16string, 6> selectors;
    Color color = 0; // 0: white
    Color titleColor = 0;
    Color compareColor = 0; // of the second section, beside a title with its own colour

    bool operator==(const ItemToolTip&) const = default;
};
