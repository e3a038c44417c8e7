// What a server sends and nobody can use.
#pragma once

#include <cstdint>

void LogOddNews(const char* what, int32_t value); // once for each, and not without end
