// Ten keys on the screen for a secret number. Their digits lie elsewhere each time, so that nobody learns the number by
// watching the mouse.
#pragma once

#include <array>
#include <cstdint>
#include <span>
#include <string>

class CDUIImageStatic;

class NumberPad
{
public:
    static constexpr int32_t kKeys = 10;
    static constexpr size_t kDigits = 4; // of a secret number

    void Shuffle();
    void Shuffle(std::span<CDUIImageStatic* const, kKeys> pictures); // … which then show the digits
    char16_t GetDigit(int32_t key) const { return char16_t(u'0' + digits[size_t(key)]); }

private:
    std::array<int32_t, kKeys> digits{};
};

std::u16string StarsFor(const std::u16string& number); // a blank and a star for each digit
bool IsWeakNumber(const std::u16string& number);       // all the same, or following each other
