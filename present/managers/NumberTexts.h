// Numbers and names as players write and read them. Grouped numbers and texts with named places: base/NamedText.h.
#pragma once

#include <cstdint>
#include <span>
#include <string>
#include <string_view>

// The number in the language's unit words: 12345 becomes 1, the word for 10,000, 2, the one for 1,000, and so on.
void FormatNumberWords(int64_t value, char16_t* out, int32_t length, const char16_t* suffix = nullptr);
// What a player typed, as he would say it; grouped digits where the area has no such words.
std::u16string SpelledAmount(int64_t value);
// With the words for 10, 100, 1000, 10^4, 10^8, 10^12 and 10^16.
std::u16string NumberInWords(int64_t value, std::span<const std::u16string_view, 7> words);

// Lenient: skips what is no digit. An empty text leaves the number.
void ParseInt64Text(const char16_t* text, int64_t& number);

bool IsValidNameText(const char16_t* text, int32_t serviceArea); // letters and digits of the area alone
bool IsValidNameText(const char16_t* text);                      // of this client's
bool IsNameUsable(std::u16string_view text);                     // not empty, no asterisk in front

int32_t LanguageSlotOf(uint32_t hash); // 0 for the language of the texts, the only one here; -1
