// The grade of a mercenary of the corps, as their windows draw it: up to four it is dim, from five on bright.
#pragma once

#include <cstdint>
#include <span>

class CDUIImageStatic;

void ShowGradeBar(CDUIImageStatic& bar, int32_t grade);
// As many signs side by side, in the middle of their ground; the others hide.
void ShowGradeSigns(std::span<CDUIImageStatic* const> signs, const CDUIImageStatic& ground, int32_t grade);
