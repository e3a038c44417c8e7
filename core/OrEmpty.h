// What may not be there, as a manager in the test of a single window: an empty one stands in.
#pragma once

template <class T>
T& OrEmpty(T* object)
{
    static T none{};
    return object ? *object : none;
}
