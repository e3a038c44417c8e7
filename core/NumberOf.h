// Numbers that nobody can take for each other: NumberOf<struct SkillTag>. 0 and below are none.
#pragma once

#include <compare>
#include <cstddef>
#include <cstdint>
#include <functional>

template <class What>
struct NumberOf
{
    int32_t value = 0;

    explicit constexpr operator bool() const { return value > 0; }
    friend constexpr auto operator<=>(const NumberOf&, const NumberOf&) = default;
};

template <class Number>
struct Short // in two bytes, as many messages carry it
{
    int16_t value = 0;

    constexpr Short() = default;
    constexpr Short(Number number) : value(int16_t(number.value)) {}
    constexpr operator Number() const { return { value }; }
    explicit constexpr operator bool() const { return value > 0; }
    friend constexpr bool operator==(const Short&, const Short&) = default;
    friend constexpr bool operator==(const Short& one, const Number& other) { return one.value == other.value; }
};

template <class What>
struct std::hash<NumberOf<What>>
{
    size_t operator()(NumberOf<What> number) const { return std::hash<int32_t>()(number.value); }
};
