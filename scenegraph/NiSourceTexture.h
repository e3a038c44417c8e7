#pragma once

#include "scenegraph/NiTexture.h"

// A picture from a file (.dds .tga .bmp …) or from memory.
class NiSourceTexture : public NiTexture
{
    NI_ABSTRACT(NiSourceTexture, NiTexture);

public:
    NiSourceTexture();
    ~NiSourceTexture() override;
    explicit NiSourceTexture(platform::Image picture, bool withLevels = true);

    // Null when the file is missing or is no picture. Textures of one file share their picture.
    static NiPointer<NiSourceTexture> Create(std::u16string_view path);

    // The name, as models store it: relative to their folder. A texture that a model names and nobody has stays a
    // placeholder that draws white.
    const std::u16string& GetFilename() const { return filename; }
    void SetFilename(std::u16string_view name) { filename = name; } // loads nothing
    const std::u16string& GetPath() const { return path; }          // the file that was read
    bool Load(std::u16string_view file);

    int32_t GetWidth() const override { return texture ? texture->Width() : 0; }
    int32_t GetHeight() const override { return texture ? texture->Height() : 0; }
    platform::gpu::Texture* GetGpuTexture() override { return texture.get(); }
    void SetPicture(platform::Image picture, bool withLevels = true);

    // The picture again, unpacked to Rgba8, for those who read colours from it: from the file, or from the card.
    platform::Image ReadPixels() const;

    void Stream(NiArchive&) override;
    void OnLoaded() override;

private:
    std::u16string filename, path;
    std::shared_ptr<platform::gpu::Texture> texture;
    NiPointer<class NiPixelData> embedded; // from a file, until it is set up
};

// Where a texture that a model names lies: in the model's folder, or in one of the shared folders above it. Relative to
// the given folder; the name itself when it is nowhere.
std::u16string FindTextureWithSharedFallback(const std::u16string& folder, const std::u16string& file);
// "DefaultTexture" or "LowerTexture": the subfolder that is looked into first.
void SetTextureQualityFolder(const char* name);
