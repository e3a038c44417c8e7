// A picture inside a model file.
#pragma once

#include "platform/Image.h"
#include "scenegraph/NiObject.h"

#include <array>

class NiPixelData : public NiObject
{
    NI_ABSTRACT(NiPixelData, NiObject);

public:
    NiPixelData() = default;
    explicit NiPixelData(const platform::Image& image); // of an Rgba8 picture, the largest level

    platform::Image ToImage() const; // the largest level; empty for layouts that are not known
    void Stream(NiArchive&) override;

protected:
    void StreamHead(NiArchive& io);
    void StreamPixels(NiArchive& io, uint32_t size, uint32_t faces);

    struct Level
    {
        uint32_t width = 0, height = 0, offset = 0;
    };
    uint32_t layout = 1; // RGBA
    uint8_t bitsPerPixel = 32;
    std::array<uint32_t, 4> order = { 0, 1, 2, 3 }; // what each byte of a pixel is: red, green, blue, alpha
    std::vector<Level> levels;
    std::vector<uint8_t> pixels;
};

class NiPersistentSrcTextureRendererData : public NiPixelData
{
    NI_ABSTRACT(NiPersistentSrcTextureRendererData, NiPixelData);

public:
    void Stream(NiArchive&) override;
};
