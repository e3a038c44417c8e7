// What std::u16string lacks. Positions and counts beyond the text are cut to it.
#pragma once

#include <cstddef>
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

inline std::u16string_view Left(std::u16string_view text, size_t count) { return text.substr(0, count); }
inline std::u16string_view Right(std::u16string_view text, size_t count)
{
    return text.substr(text.size() - (count < text.size() ? count : text.size()));
}
inline std::u16string_view Mid(std::u16string_view text, size_t position, size_t count = std::u16string_view::npos)
{
    return position < text.size() ? text.substr(position, count) : std::u16string_view();
}

size_t Delete(std::u16string& text, size_t position, size_t count); // how many went
size_t Replace(
    std::u16string& text, std::u16string_view pattern, std::u16string_view replacement); // how many were there

// ",a,,b" -> "", "a", "", "b"
std::vector<std::u16string_view> Split(std::u16string_view text, std::u16string_view separators);

std::u16string_view TrimBlanks(std::u16string_view text); // blanks and tabs at both ends

inline bool ContainsText(std::u16string_view text, std::u16string_view pattern)
{
    return text.find(pattern) != std::u16string_view::npos;
}

int64_t ParseInteger(std::u16string_view text); // C's atoi: blanks, a sign, digits; 0 for anything else

uint32_t HashText(std::u16string_view text); // stored and compared: never change it

// In fixed buffers that end with a zero.
int32_t ReplaceWChar(
    char16_t* text, char16_t from, char16_t to); // how many; with 0 for `to` the text ends at the first
void TrimLeftBlanks(char16_t* text);
void TrimRightBlanks(char16_t* text);
