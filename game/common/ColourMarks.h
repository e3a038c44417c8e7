// "<C05>" begins colour 5 of the palette, "</C>" ends it. Whoever shows texts of several colours reads them here:
// colour texts and tool tips, the chat's log, signs over heads. Notices, which have one colour, leave the marks out.
#pragma once

#include "core/Geometry.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

struct ColourMark
{
    size_t length = 0;           // 0: there is none at the text's begin
    std::optional<Color> colour; // none: the text's own again
};
ColourMark ReadColourMark(std::u16string_view text);

struct ColourChange
{
    size_t at = 0; // the first character
    std::optional<Color> colour;
};
// The text without its marks; the changes are told in their order.
std::u16string TakeColourMarks(std::u16string_view text, std::vector<ColourChange>* changes = nullptr);
