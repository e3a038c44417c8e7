// A member that says by its type how long it lives; see core/Lifetime.h. What is read from a file has a plain type:
//
//     OfHero<JarRanks> ranks;
//     OfPlace<int32_t> mode = kNoMode;
//     Rewards rewards;
#pragma once

#include "core/Lifetime.h"

#include <type_traits>
#include <utility>

// A T that starts anew when its span is over. Behind a T it stands for one in every other way.
template <class T, LivesFor span>
class Lasting : public T
{
public:
    Lasting() = default;
    Lasting(T start) : T(std::move(start)) {}
    Lasting& operator=(T value) { return T::operator=(std::move(value)), *this; }
    // Volatile, so that nobody takes { … } for one of these: it is a T.
    Lasting& operator=(const volatile Lasting& other) { return *this = T(const_cast<const Lasting&>(other)); }

private:
    Lives lives{ span, static_cast<T&>(*this) };
};

template <class T, LivesFor span>
requires std::is_scalar_v<T>
class Lasting<T, span>
{
public:
    Lasting(T start = T()) : value(start) {}
    Lasting(const Lasting& other) : value(other.value) {} // std::exchange needs it
    Lasting& operator=(const Lasting& other) { return value = other.value, *this; }
    operator T&() { return value; }
    operator const T&() const { return value; }
    T& operator=(T other) { return value = other; }
    T& operator+=(T other) { return value += other; }
    T& operator|=(T other) { return value |= other; }

private:
    T value;
    Lives lives{ span, value };
};

template <class T>
using OfPlace = Lasting<T, LivesFor::Place>;
template <class T>
using OfGuild = Lasting<T, LivesFor::Guild>;
template <class T>
using OfNation = Lasting<T, LivesFor::Nation>;
template <class T>
using OfHero = Lasting<T, LivesFor::Hero>;
template <class T>
using OfConnection = Lasting<T, LivesFor::Connection>;
