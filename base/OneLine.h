// What a player says must not look like two who speak: breaks become blanks.
#pragma once

#include <algorithm>
#include <string>
#include <string_view>

inline std::u16string OneLine(std::u16string_view text)
{
    constexpr char16_t nextLine = 0x85, lineEnd = 0x2028, paragraphEnd = 0x2029;
    const auto breaks = [](char16_t c) { return c < u' ' || c == nextLine || c == lineEnd || c == paragraphEnd; };
    std::u16string line(text);
    std::ranges::replace_if(line, breaks, u' ');
    return line;
}
