// One picture on the screen, in window pixels. A size below 1 means the whole window.
#pragma once

#include "scenegraph/NiPointer.h"
#include "scenegraph/NiTexture.h"

#include <cstdint>

class CNScreenTexture
{
public:
    bool Create(bool depth);
    bool CreateWithFile(const char* file, int32_t x, int32_t y, bool depth);
    bool CreateWithTexture(NiTexture* texture, int32_t x, int32_t y, int32_t width, int32_t height, bool depth);
    bool LoadTexture(const char* file, int32_t x, int32_t y, int32_t width, int32_t height);
    void SetTexture(NiTexture* texture, int32_t x, int32_t y, int32_t width, int32_t height);
    void SetPosition(int32_t x, int32_t y);
    void SetSize(int32_t width, int32_t height);
    void SetAlpha(float alpha);
    void SetTextureRect(int32_t x, int32_t y, int32_t right, int32_t bottom); // in its pixels
    void SetTextureCoords(float u, float v, float width, float height);       // of its whole size
    int32_t GetTextureWidth() const;
    int32_t GetTextureHeight() const;
    void Render();
};
