// Comparing text without regard to letter case: ASCII, Latin, Greek and Cyrillic letters, independent of any locale.
#pragma once

#include <string>
#include <string_view>

char16_t LowerCase(char16_t unit);
std::u16string LowerCase(std::u16string_view text);

// Below 0, 0 or above 0, by lower-case letters.
int CompareNoCase(std::u16string_view a, std::u16string_view b);
int CompareNoCase(std::string_view a, std::string_view b); // ASCII letters only: the rest may be half a character

inline bool EqualNoCase(std::u16string_view a, std::u16string_view b)
{
    return a.size() == b.size() && CompareNoCase(a, b) == 0;
}
inline bool EqualNoCase(std::string_view a, std::string_view b) { return a.size() == b.size() && !CompareNoCase(a, b); }
