// A number in pictures: each digit's control shows its part of a strip with the digits from 0 to 9.
#pragma once

#include <cstdint>
#include <span>

class CDUIImageStatic;

void ShowDigits(std::span<CDUIImageStatic* const> digits, int32_t value, bool leadingZeros = false);
void HideDigits(std::span<CDUIImageStatic* const> digits);
