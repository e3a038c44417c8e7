#pragma once

#include "scenegraph/NiTexture.h"

// A picture from a file (.dds .tga .bmp …) or from memory.
class NiSourceTexture : public NiTexture
{
    NI_ABSTRACT(NiSourceTexture, NiTexture);

public:
    NiSourceTexture() = default;
    explicit NiSourceTexture(platform::Image picture, bool withLevels = true);

    // Null when the file is missing or is no picture.
    static NiPointer<NiSourceTexture> Create(std::u16string_view path);
    // For textures that a model names: a missing file leaves a placeholder that keeps its name and draws white.
    static NiPointer<NiSourceTexture> CreateOrPlaceholder(std::u16string_view path);

    const std::u16string& GetFilename() const { return filename; }
    void SetFilename(std::u16string_view name) { filename = name; } // as a model stores it; loads nothing
    bool IsPlaceholder() const { return !texture; }
    bool HasAlpha() const { return hasAlpha; }

    int32_t GetWidth() const override { return texture ? texture->Width() : 0; }
    int32_t GetHeight() const override { return texture ? texture->Height() : 0; }
    platform::gpu::Texture* GetGpuTexture() override { return texture.get(); }
    void SetPicture(platform::Image picture, bool withLevels = true);

    // The picture again, unpacked to Rgba8, for those who read colours from it: from the file, or from the card.
    platform::Image ReadPixels() const;

    void Stream(NiArchive&) override;

private:
    std::u16string filename;
    std::shared_ptr<platform::gpu::Texture> texture;
    bool hasAlpha = false;
};
