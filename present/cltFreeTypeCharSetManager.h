/*
 * Keeps one font's glyphs, their pages and the measures of its lines for whoever sets text in the
 * world, behind an interface that has one shared instance.
 */
#pragma once

#include "core/Geometry.h"
#include "platform/Font.h"
#include "present/IFreeTypeResourceManager.h"

#include <map>
#include <memory>
#include <vector>

class GlyphPageTexture;

class cltFreeTypeCharSetManager : public IFreeTypeResourceManager
{
public:
    static IFreeTypeResourceManager* GetInstance(); // made at the first call
    static void DestroyInstance();

    // Defined in the .cpp, where GlyphPageTexture is complete, as the pointers in pages need it.
    cltFreeTypeCharSetManager();
    ~cltFreeTypeCharSetManager() override;

    void SetFontSize(uint8_t width, uint8_t height) override;
    bool LoadFont(const char* path, int32_t face) override;
    bool LoadGlyphPreset(const char* path) override;
    const char* GetMaterialName() const override { return "qvr_head_up_text"; }
    const GlyphInfo& GetGlyph(char16_t character) override;
    float GetLineHeight() const override { return float(lineHeight); }
    float GetMaxAdvance() const override { return float(maxAdvance); }
    // Brings a line to a height of 9 whatever the font's size: 9 / 36 = 0.25. It is 1 before a
    // font is loaded.
    float GetScale() const override { return lineHeight ? 9 / float(lineHeight) : 1; }
    void Clear() override;
    size_t GetPageCount() const { return pages.size(); }

private:
    GlyphInfo Draw(char16_t character);

    std::unique_ptr<platform::FontFile> font;
    std::map<char16_t, GlyphInfo> glyphs;
    std::vector<NiPointer<GlyphPageTexture>> pages;
    int32_t points = 24, ascent = 0, lineHeight = 0, maxAdvance = 0;
    Size cell, cells; // pixels of one, and how many a page has
    // Used cells of the last page; the pages before it are full.
    int32_t glyphsOnPage = 0;
};
