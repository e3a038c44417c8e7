// Numbers and names as players write and read them.
#pragma once

#include <cstdint>
#include <string>
#include <vector>

// The number in the language's unit words, as in "1 man 2 thousand".
void FormatNumberWords(int64_t value, char16_t* out, int32_t length, const char16_t* suffix = nullptr);
// Lenient: skips what is no digit. An empty text leaves the number.
void ParseInt64Text(const char16_t* text, int64_t& number);

bool IsValidNameText(const char16_t* text); // by the letters of the service area
bool IsNameUsable(const char16_t* text);    // not empty, no asterisk in front
int32_t LanguageSlotOf(uint32_t hash);      // 0..9
