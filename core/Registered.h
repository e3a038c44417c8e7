// Lists without a central file: an entry links itself in before main, next to the code it stands for, and the owner
// walks the chain once at start-up. The chain has no order: use keys, never position.
#pragma once

#include <utility>

template <class T>
struct Registered : T
{
    explicit Registered(T entry) : T(entry), next(std::exchange(first, this)) {}
    Registered(const Registered&) = delete;
    Registered& operator=(const Registered&) = delete;

    template <class F>
    static void ForEach(F visit)
    {
        for (auto* entry = first; entry; entry = entry->next)
            visit(*entry);
    }

    const Registered* next;
    static inline constinit const Registered* first = nullptr; // set before any entry is built
};
