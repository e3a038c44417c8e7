// Sums and products of numbers that come from outside: they stop at the type's ends.
#pragma once

#include <limits>

template <class T, class U>
constexpr T SumWithin(T a, U b)
{
    T sum = 0;
    if (!__builtin_add_overflow(a, b, &sum))
        return sum;
    return b < 0 ? std::numeric_limits<T>::min() : std::numeric_limits<T>::max();
}

template <class T, class U>
constexpr T ProductWithin(T a, U b)
{
    T product = 0;
    if (!__builtin_mul_overflow(a, b, &product))
        return product;
    return (a < 0) == (b < 0) ? std::numeric_limits<T>::max() : std::numeric_limits<T>::min();
}
