#include "scenegraph/NiShaderConstants.h"

#include <algorithm>
#include <cstring>
#include <unordered_map>
#include <vector>

// Programs look constants up by name in each draw, so the values must be found fast; there are a few dozen.
static std::unordered_map<NiFixedString, std::vector<float>>& Constants()
{
    static std::unordered_map<NiFixedString, std::vector<float>> constants;
    return constants;
}

void NiShaderConstants::Set(const NiFixedString& name, const void* data, size_t bytes)
{
    bytes = std::min(bytes, kMaxBytes);
    auto& value = Constants()[name];
    value.assign((bytes + 3) / 4, 0);
    std::memcpy(value.data(), data, bytes);
}

std::span<const float> NiShaderConstants::Get(const NiFixedString& name)
{
    const auto found = Constants().find(name);
    return found == Constants().end() ? std::span<const float>() : found->second;
}

void NiShaderConstants::Remove(const NiFixedString& name) { Constants().erase(name); }
