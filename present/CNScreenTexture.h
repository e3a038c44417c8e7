// One picture on the screen, in window pixels. A size below 1 means the whole window; what lies left of it or above it
// is moved to the edge.
#pragma once

#include "core/Geometry.h"
#include "scenegraph/NiPointer.h"
#include "scenegraph/NiRefObject.h"

#include <cstdint>
#include <memory>

class NiTexture;

namespace platform::gpu
{
    class Texture;
}

class CNScreenTexture : public NiRefObject
{
public:
    CNScreenTexture();
    ~CNScreenTexture() override;

    bool Create(bool depth = false); // anew, without a picture
    bool CreateWithFile(const char* file, int32_t x, int32_t y, bool depth = false);
    bool CreateWithTexture(NiTexture* texture, int32_t x, int32_t y, int32_t width, int32_t height, bool depth = false);
    void LoadTexture(const char* file, int32_t x, int32_t y, int32_t width, int32_t height);
    void SetTexture(NiTexture* texture, int32_t x, int32_t y, int32_t width, int32_t height);

    void SetPosition(int32_t x, int32_t y);
    void SetSize(int32_t width, int32_t height); // a value below 1 keeps the old one
    void SetAlpha(float value) { alpha = value; }
    void SetTextureRect(int32_t x, int32_t y, int32_t right, int32_t bottom); // in its pixels
    void SetTextureCoords(float u, float v, float width, float height);       // of its whole size
    int32_t GetTextureWidth() const;
    int32_t GetTextureHeight() const;
    void Render();

private:
    platform::gpu::Texture* Picture() const;
    void TakePictureSize(int32_t x, int32_t y, int32_t width, int32_t height);

    std::shared_ptr<platform::gpu::Texture> loaded;
    NiPointer<NiTexture> given;
    int32_t x = 0, y = 0, width = 0, height = 0;
    RectF part{ 0, 0, 1, 1 };
    float alpha = 1;
};
