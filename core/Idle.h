// What is told, kept, and needed by nobody so far: it can only be assigned. Whoever comes to need it makes it a plain T
// and looks first whether all who should set it do.
#pragma once

#include <utility>

template <typename T>
class Idle
{
public:
    constexpr Idle() = default;
    constexpr Idle(T value) : kept(std::move(value)) {}

private:
    T kept = {};
};
