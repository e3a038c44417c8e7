// Glyphs of the game's own font in textures, for texts in the world.
#pragma once

#include <cstdint>

struct GlyphInfo;

class IFreeTypeResourceManager
{
public:
    virtual ~IFreeTypeResourceManager() = default;

    virtual void SetFontSize(uint8_t width, uint8_t height) = 0;
    virtual bool LoadFont(const char* path, int32_t face) = 0;
    virtual bool LoadGlyphPreset(const char* path) = 0;
    virtual const char* GetMaterialName() const = 0;
    virtual const GlyphInfo* GetGlyph(char16_t character) = 0;
    virtual float GetLineHeight() const = 0;
    virtual float GetMaxAdvance() const = 0;
    virtual float GetScale() const = 0;
    virtual void Clear() = 0;
    virtual void SaveTextures() = 0;
};
