// Values that every shader program can read by name, set from anywhere on the render thread: times, matrices, colours.
// A program that asks for a name takes it from the mesh's extra data first, then from here, then from its own default.
#pragma once

#include "scenegraph/NiFixedString.h"

#include <span>
#include <vector>

class NiShaderConstants
{
public:
    static constexpr size_t kMaxBytes = 256;

    static void Set(const NiFixedString& name, const void* data, size_t bytes); // more than the most is cut
    template <class T>
    static void Set(const NiFixedString& name, const T& value)
    {
        static_assert(std::is_trivially_copyable_v<T>);
        Set(name, &value, sizeof(value));
    }
    static std::span<const float> Get(const NiFixedString& name); // empty for a name that was never set
    static void Remove(const NiFixedString& name);
    // For programs that ask in every draw: stays good for ever, and is empty while nothing is set.
    static const std::vector<float>* GetSlot(const NiFixedString& name);
};
