#include "scenegraph/NiShaderConstants.h"

#include <algorithm>
#include <cstring>
#include <unordered_map>

// Programs look constants up by name in each draw, so the values must be found fast; there are a few dozen.
static std::unordered_map<NiFixedString, std::vector<float>>& Constants()
{
    static auto& constants = *new std::unordered_map<NiFixedString, std::vector<float>>; // programs point into it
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

void NiShaderConstants::Remove(const NiFixedString& name)
{
    if (const auto found = Constants().find(name); found != Constants().end())
        found->second.clear();
}

const std::vector<float>* NiShaderConstants::GetSlot(const NiFixedString& name) { return &Constants()[name]; }
