// Glyphs of the game's own font in textures, for texts in the world. Each is drawn once and kept.
#pragma once

#include "scenegraph/NiPointer.h"
#include "scenegraph/NiTexture.h"

#include <cstdint>

struct GlyphInfo
{
    float left = 0, top = 0, right = 0, bottom = 0; // of its cell on the page, 0 … 1
    float advance = 0;                              // pixels
    float offset = 0, width = 0; // of what is drawn, from the pen: marks stand over the letter before them
    NiPointer<NiTexture> page;   // null: the font has no such character
};

class IFreeTypeResourceManager
{
public:
    virtual ~IFreeTypeResourceManager() = default;

    virtual void SetFontSize(uint8_t width, uint8_t height) = 0; // points; before a font is loaded
    virtual bool LoadFont(const char* path, int32_t face) = 0;
    virtual bool LoadGlyphPreset(const char* path) = 0; // draws the characters that it lists ahead of their use
    virtual const char* GetMaterialName() const = 0;
    virtual const GlyphInfo& GetGlyph(char16_t character) = 0;
    virtual float GetLineHeight() const = 0;
    virtual float GetMaxAdvance() const = 0;
    virtual float GetScale() const = 0;
    virtual void Clear() = 0;
};
