// Words of bits that have a type of their own, so that nobody asks one word for another one's bit:
//     enum class ItemFlag : uint32_t { Tradeable = 0x4, … };
//     template <> inline constexpr bool kIsBits<ItemFlag> = true;
#pragma once

#include <type_traits>

template <class E>
inline constexpr bool kIsBits = false;

template <class E>
concept BitSet = kIsBits<E>;

template <BitSet E>
constexpr E operator|(E a, E b)
{
    return E(std::underlying_type_t<E>(a) | std::underlying_type_t<E>(b));
}
template <BitSet E>
constexpr E operator&(E a, E b)
{
    return E(std::underlying_type_t<E>(a) & std::underlying_type_t<E>(b));
}
template <BitSet E>
constexpr E operator~(E a)
{
    return E(~std::underlying_type_t<E>(a));
}
template <BitSet E>
constexpr E& operator|=(E& a, E b)
{
    return a = a | b;
}
template <BitSet E>
constexpr E& operator&=(E& a, E b)
{
    return a = a & b;
}

template <BitSet E>
constexpr bool HasAny(E word, E bits)
{
    return (word & bits) != E{};
}
