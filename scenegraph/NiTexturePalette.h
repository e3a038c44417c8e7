#pragma once

#include "scenegraph/NiSourceTexture.h"

#include <mutex>
#include <unordered_map>

// Loads each file once. Any thread.
class NiTexturePalette
{
public:
    NiPointer<NiSourceTexture> GetTexture(std::u16string_view path); // null when missing

private:
    std::mutex lock;
    std::unordered_map<std::u16string, NiPointer<NiSourceTexture>> textures; // by path in small letters
};
