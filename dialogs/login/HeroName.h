// What a hero may be called.
#pragma once

#include <cstdint>

int32_t GetMaxNameLetters();
bool CheckHeroName(const char16_t* name, bool& hasWrongLetters); // false: the player was told why
