/*
 * Defines the same functions as Language.cpp, so a program can link only one of the two. No folder
 * or code page is stored here, and NOT_BUILT's result must convert to pointers and strings too.
 */
#include "core/NotBuilt.h"
#include "game/common/Language.h"

bool SetLanguageCode(int32_t) { return NOT_BUILT("languages"); }

bool LoadDefaultLanguage() { return NOT_BUILT("languages"); }

const char16_t* GetLanguageFolder() { return NOT_BUILT("languages"); }

const char16_t* GetTextLanguage() { return NOT_BUILT("languages"); }

const char16_t* GetServiceAreaFolder() { return NOT_BUILT("languages"); }

uint32_t GetLanguageHash(const char16_t*) { return NOT_BUILT("languages"); }

std::u16string LanguagePath(const char16_t*) { return NOT_BUILT("languages"); }

bool RemapLanguagePath(char16_t*, const char16_t*, size_t) { return NOT_BUILT("languages"); }
