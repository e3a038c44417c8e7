#pragma once

#include <cstdint>

// Names one attack or magic of a battle; 0 stands for none.
struct ActionKey
{
    int32_t number = 0;
    int16_t a = 0, b = 0;

    bool IsNone() const { return number == 0; }
    bool operator==(const ActionKey&) const = default;
};
static_assert(sizeof(ActionKey) == 8);
