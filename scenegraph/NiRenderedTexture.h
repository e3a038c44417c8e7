#pragma once

#include "scenegraph/NiTexture.h"

// A texture to draw into. The card learns of it at its first use, so any thread may make one.
class NiRenderedTexture : public NiTexture
{
    NI_ABSTRACT(NiRenderedTexture, NiTexture);

public:
    NiRenderedTexture(int32_t width, int32_t height, platform::PixelFormat format = platform::PixelFormat::Rgba8);

    int32_t GetWidth() const override { return texture->Width(); }
    int32_t GetHeight() const override { return texture->Height(); }
    platform::gpu::Texture* GetGpuTexture() override { return texture.get(); }
    const std::shared_ptr<platform::gpu::Texture>& GetShared() const { return texture; }

private:
    std::shared_ptr<platform::gpu::Texture> texture;
};
