#pragma once

#include <cstdint>

void ShowHint(int32_t text, int32_t ms); // some come at most once in one minute or five
