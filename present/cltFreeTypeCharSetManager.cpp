/*
 * Draws characters of a font into square pages of pixels when they are first asked for, and
 * remembers where each one stands. GetGlyph looks in the map; for a new character Draw fills the
 * next free cell of the last page, and the page uploads its changed rows when its texture is next
 * fetched. LoadFont lays out the grid of cells that Draw relies on and throws away all earlier
 * glyphs, so the size is set before it and a preset is loaded after it.
 */
#include "present/cltFreeTypeCharSetManager.h"

#include "core/Log.h"
#include "core/Utf.h"
#include "scenegraph/NiDOMTool.h"

#include <algorithm>
#include <cstdlib>
#include <cstring>

namespace
{
    constexpr int32_t kPageSize = 1024;
}

// Drawn into on the processor; the graphics card gets what changed before the next draw.
class GlyphPageTexture : public NiTexture
{
    NI_ABSTRACT(GlyphPageTexture, NiTexture);

public:
    int32_t GetWidth() const override { return kPageSize; }
    int32_t GetHeight() const override { return kPageSize; }
    platform::gpu::Texture* GetGpuTexture() override
    {
        if (changed.IsEmpty())
            return &texture;
        // Whole rows are sent, even for one narrow cell: the source pointer steps by kPageSize
        // bytes a row, so a rectangle that is less wide would not match it.
        const Rect rows{ 0, changed.top, kPageSize, changed.bottom };
        texture.Write(rows, coverage.pixels.data() + size_t(rows.top) * kPageSize);
        changed = {};
        return &texture;
    }

    // What would stand over the cell's edge is cut.
    void Draw(const platform::GlyphPicture& glyph, Point place, const Rect& cell)
    {
        for (int32_t y = 0; y < glyph.height; y++)
            for (int32_t x = 0; x < glyph.width; x++)
                if (const Point to{ place.x + x, place.y + y }; cell.Contains(to))
                    coverage.pixels[size_t(to.y) * kPageSize + size_t(to.x)] =
                        glyph.coverage[size_t(y) * size_t(glyph.width) + size_t(x)];
        changed = changed.IsEmpty()
                      ? cell
                      : Rect{ 0, std::min(changed.top, cell.top), kPageSize, std::max(changed.bottom, cell.bottom) };
    }

private:
    platform::Image coverage{ kPageSize, kPageSize, platform::PixelFormat::R8 };
    platform::gpu::Texture texture{ kPageSize, kPageSize, platform::PixelFormat::R8 };
    // The whole page at first, so that the first fetch fills a new texture completely.
    Rect changed{ 0, 0, kPageSize, kPageSize };
};

static std::unique_ptr<cltFreeTypeCharSetManager> instance;

IFreeTypeResourceManager* cltFreeTypeCharSetManager::GetInstance()
{
    if (!instance)
        instance = std::make_unique<cltFreeTypeCharSetManager>();
    return instance.get();
}

void cltFreeTypeCharSetManager::DestroyInstance() { instance.reset(); }

cltFreeTypeCharSetManager::cltFreeTypeCharSetManager() = default;
cltFreeTypeCharSetManager::~cltFreeTypeCharSetManager() = default;

// The width is ignored. The font itself takes the size in LoadFont, and once a page exists a new
// size is refused, since its cells were laid out for the old one.
void cltFreeTypeCharSetManager::SetFontSize(uint8_t, uint8_t height)
{
    if (pages.empty() && height)
        points = height;
}

bool cltFreeTypeCharSetManager::LoadFont(const char* path, int32_t face)
{
    // Loaded before Clear, so that a failure leaves the former font and its glyphs in use.
    auto loaded = platform::FontFile::Load(ToUtf16(path), face);
    if (!loaded)
    {
        LogWarning("font for texts in the world missing or broken: %s", path);
        return false;
    }
    Clear();
    font = std::move(loaded);
    font->SetSize(0, points * 96 / 72);
    ascent = font->Ascent();
    lineHeight = font->LineHeight();
    maxAdvance = font->MaxAdvance();
    // Wide signs of a few characters must not spread all cells.
    cell = { std::clamp(maxAdvance, 1, lineHeight * 2) + 2, std::clamp(lineHeight, 1, kPageSize / 2) + 2 };
    // A line height of 38 and a widest advance of 100 give cells of 78 by 40, the width being held
    // at 2 * 38 + 2; a page then has 13 by 25 of them.
    cells = { std::max(kPageSize / cell.width, 1), std::max((kPageSize - 2) / cell.height, 1) };
    return true;
}

// Ends the references that GetGlyph gave out. Until a font is loaded again, new characters are
// remembered as empty ones; LoadFont comes through here and so forgets those, too.
void cltFreeTypeCharSetManager::Clear()
{
    glyphs.clear();
    pages.clear();
    font.reset();
    glyphsOnPage = 0;
}

const GlyphInfo& cltFreeTypeCharSetManager::GetGlyph(char16_t character)
{
    // Characters without a picture are remembered as well and not tried again. Later insertions
    // into the map leave the returned reference valid.
    const auto [found, isNew] = glyphs.try_emplace(character);
    if (isNew)
        found->second = Draw(character);
    return found->second;
}

GlyphInfo cltFreeTypeCharSetManager::Draw(char16_t character)
{
    GlyphInfo info;
    if (!font)
        return info;
    // Divided last to lose little: 24 points give 32, then 2048, then 85.
    const int32_t embolden = points * 96 / 72 * 64 / 24; // as a font's own bold would be
    const auto glyph = font->Draw(character, true, embolden);
    // No cell is spent on a character with neither advance nor picture. A blank with an advance
    // does take one.
    if (!glyph.advance && glyph.coverage.empty())
        return info;

    if (pages.empty() || glyphsOnPage == cells.width * cells.height)
    {
        pages.push_back(new GlyphPageTexture);
        glyphsOnPage = 0;
    }
    // With 13 cells in a row, glyph 30 goes to column 4 of row 2; cells of 78 by 40 put it at 312,
    // 80.
    const int32_t left = glyphsOnPage % cells.width * cell.width, top = glyphsOnPage / cells.width * cell.height;
    glyphsOnPage++;
    // All glyphs of a page share a baseline, ascent + 1 below the cell's top. A negative left
    // bearing is taken as 0, or the cell's edge would cut the picture.
    pages.back()->Draw(glyph, { left + std::max(glyph.left, 0), top + 1 + ascent - glyph.top },
        { left, top, std::min(left + cell.width, kPageSize), std::min(top + cell.height, kPageSize) });

    const int32_t shown = glyph.advance ? glyph.advance : std::max(glyph.left, 0) + glyph.width;
    info.advance = float(glyph.advance);
    // A sign without advance, such as a combining mark, gets its negative bearing back here, to
    // stand over the character before it.
    info.offset = glyph.advance ? 0 : float(std::min(glyph.left, 0));
    info.width = float(shown);
    info.left = float(left) / kPageSize;
    info.top = float(top) / kPageSize;
    info.right = float(left + shown) / kPageSize;
    info.bottom = float(top + cell.height) / kPageSize;
    info.page = pages.back().Get();
    return info;
}

// "0xAC00", "AC00h" or "44032".
static uint32_t ReadCode(const char* text)
{
    if (!text)
        return 0;
    // The h may stand anywhere in the text, as strtoul stops there by itself. Without either mark,
    // "AC00" is read as decimal and gives 0.
    const bool hex = std::strncmp(text, "0x", 2) == 0 || std::strpbrk(text, "hH");
    return uint32_t(std::strtoul(text, nullptr, hex ? 16 : 10));
}

bool cltFreeTypeCharSetManager::LoadGlyphPreset(const char* path)
{
    NiDOMTool document;
    if (!document.Load(ToUtf16(path)) || std::strcmp(document.GetName(), "GlyphPreset") != 0)
    {
        LogWarning("no list of characters: %s", path);
        return false;
    }
    const auto drawAll = [this](const char* utf8)
    {
        for (const char16_t character : ToUtf16(utf8 ? utf8 : ""))
            if (character > u' ')
                GetGlyph(character);
    };
    for (bool more = document.EnterFirstChild() != nullptr; more; more = document.ToNextSibling() != nullptr)
    {
        if (!std::strcmp(document.GetName(), "GlyphCode"))
        {
            // Held to 0xFFFF, so that the cast below cannot wrap round to characters already
            // drawn. A missing End counts as 0.
            const uint32_t end = std::min(ReadCode(document.GetAttribute("End")), 0xFFFFu);
            for (uint32_t code = ReadCode(document.GetAttribute("Begin")); code <= end; code++)
                GetGlyph(char16_t(code));
        }
        else if (!std::strcmp(document.GetName(), "GlyphChar"))
        {
            drawAll(document.GetAttribute("String"));
            drawAll(document.GetText());
        }
    }
    return true;
}
