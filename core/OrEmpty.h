// What may not be there, as a manager in the test of a single window: an empty one stands in.
#pragma once

#include <optional>

template <class T>
T& OrEmpty(T* object)
{
    static std::optional<T> none;
    return object ? *object : none.emplace(); // anew each time: nothing that one caller writes reaches the next
}
