// A sum of numbers that come from outside: it stops at the type's ends.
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
