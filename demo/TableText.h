// Writes a table of the game: wide text with its mark.
#pragma once

#include <string_view>

namespace demo
{
    bool SaveTable(std::u16string_view path, std::u16string_view text);
}
