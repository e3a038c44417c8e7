// The edition's language: which folder of LANG holds its data, and which language its texts have.
#pragma once

#include <cstddef>
#include <cstdint>
#include <string>

bool SetLanguageCode(int32_t serviceArea); // false for an area without a language
bool LoadDefaultLanguage();                // the texts' language and code page; false when PatchInfo.ndt cannot be read

const char16_t* GetLanguageFolder(); // "kor", "eng", …: for every path under LANG but the texts'
const char16_t* GetTextLanguage();
const char16_t* GetServiceAreaFolder();         // of the files that follow the service area alone
uint32_t GetLanguageHash(const char16_t* text); // 0 for none

// "CharInfo/WpnType.ndt" -> "LANG/eng/CharInfo/WpnType.ndt"
std::u16string LanguagePath(const char16_t* path);

// Puts the edition's folder into a path under LANG, or "kor" when there is no such file. False when the path is shorter
// than nine characters.
bool RemapLanguagePath(char16_t* out, const char16_t* path, size_t capacity);
