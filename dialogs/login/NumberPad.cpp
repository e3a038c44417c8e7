/*
 * Mixes the ten digits over the keys, and holds the helpers that mask a typed number and judge
 * whether it is too simple.
 */
#include "dialogs/login/NumberPad.h"

#include "core/Format.h"
#include "core/Random.h"
#include "ui/CDUIImageStatic.h"

#include <numeric>
#include <utility>

void NumberPad::Shuffle()
{
    std::iota(digits.begin(), digits.end(), 0);
    // Each place, from the last down, swaps with a random one at or below it, so every digit stays
    // on exactly one key.
    for (int32_t i = kKeys - 1; i > 0; i--)
        std::swap(digits[size_t(i)], digits[size_t(RandomBelow(i + 1))]);
}

void NumberPad::Shuffle(std::span<CDUIImageStatic* const, kKeys> pictures)
{
    Shuffle();
    for (size_t i = 0; i < digits.size(); i++)
        pictures[i]->SetTexture(Format(u"dui/interface/secondkey_button%d.tga", digits[i]).c_str());
}

std::u16string StarsFor(const std::u16string& number)
{
    std::u16string stars;
    for (size_t i = 0; i < number.size(); i++)
        stars += u" *";
    return stars;
}

bool IsWeakNumber(const std::u16string& number)
{
    // The rows run on past their end, so 8901 and 1098 count as weak too. An empty number is weak
    // as well, since no character differs.
    return number.find_first_not_of(number[0]) == number.npos ||
           std::u16string_view(u"1234567890123").find(number) != std::u16string_view::npos ||
           std::u16string_view(u"0987654321098").find(number) != std::u16string_view::npos;
}
