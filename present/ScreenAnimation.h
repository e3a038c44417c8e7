#pragma once

#include <cstdint>

// By its name, or one that follows it in the table; one that plays already goes on. It ends by itself.
void PlayOnScreen(const char16_t* animation, int32_t further = 0);
