// Text: font files, faces by any of their family names, measuring and laying out. Needs no window; Canvas draws what is
// laid out here. Main thread.
#pragma once

#include "core/Geometry.h"

#include <cstdint>
#include <memory>
#include <span>
#include <string_view>
#include <vector>

namespace platform
{
    enum TextFormat : uint32_t
    {
        kTextLeft = 0,
        kTextCentre = 1,
        kTextRight = 2,
        kTextMiddle = 4, // between top and bottom, with several lines too
        kTextBottom = 8,
        kTextWrap = 0x10,
        kTextOneLine = 0x20,
        kTextUnclipped = 0x100,
        kTextMeasure = 0x400, // nothing is drawn
    };

    // A font file for this process; its path as game data writes it. False when it is missing or broken.
    bool AddFontFile(std::u16string_view path);

    struct PlacedGlyph
    {
        uint16_t page;          // of the glyph pages
        uint16_t u, v;          // corner in the page, in pixels
        uint16_t width, height; // 0: a blank
        int16_t x, y;           // corner, from the text's own left top corner
        int32_t index;          // of its first character in the text
    };

    struct TextLine
    {
        int32_t first, count; // characters
        int32_t width;        // blanks at the end aside
        int32_t firstGlyph, glyphCount;
    };

    // Lines stand at the left edge; drawing moves them by the format.
    struct TextLayout
    {
        std::vector<PlacedGlyph> glyphs;
        std::vector<TextLine> lines;
        int32_t width = 0, height = 0;
    };

    class Font
    {
    public:
        ~Font();
        Font(const Font&) = delete;
        Font& operator=(const Font&) = delete;

        // From the top of one line to the top of the next: what a font's "height" means in the game's tables.
        int32_t Height() const { return height; }

        // The rectangle that the text fills: at the left top corner of `box`, or moved inside it as the format says.
        // With kTextWrap lines end at the box's right edge.
        Rect Measure(std::u16string_view text, uint32_t format = 0, Rect box = {}) const;
        int32_t Width(std::u16string_view text) const; // of one line; blanks at its end count nothing

        // Caret places in a line: from 0 to the text's length.
        int32_t XAt(std::u16string_view text, int32_t index) const;
        // The character under x, and whether x lies in its right half. Left of all: 0, false; right of all: length,
        // true.
        int32_t IndexAt(std::u16string_view text, int32_t x, bool* rightHalf = nullptr) const;

        // Kept for texts that are drawn again and again; valid until the next call.
        const TextLayout& Layout(std::u16string_view text, uint32_t format, int32_t wrapWidth) const;

        struct Implementation;

    private:
        friend struct FontStore;
        Font(std::unique_ptr<Implementation> implementation, int32_t height);
        std::unique_ptr<Implementation> implementation;
        int32_t height;
    };

    // Lives as long as the process. An unknown face gives the fallback face "돋움", or what the machine has in its
    // place: never null. Weight 0 is the face's own, 700 bold. A height below 0 is that of an em, not of a line.
    const Font* FindFont(std::u16string_view family, int32_t height, int32_t weight = 0);

    // Word starts for the caret; the text's ends when there is none further.
    int32_t PreviousWord(std::u16string_view text, int32_t index);
    int32_t NextWord(std::u16string_view text, int32_t index);

    // The pictures of all glyphs drawn so far, as coverage from 0 to 255. A page only ever gains glyphs.
    constexpr int32_t kGlyphPageSize = 1024;
    int32_t GlyphPageCount();
    std::span<const uint8_t> GlyphPage(int32_t page);
    Rect TakeGlyphPageChange(int32_t page); // what changed since the last call

    // One glyph by itself, for pages of the caller's own (names over heads).
    struct GlyphPicture
    {
        int32_t width = 0, height = 0;
        int32_t left = 0, top = 0; // from the pen on the base line; up is positive
        int32_t advance = 0;
        std::vector<uint8_t> coverage;
    };
    class FontFile
    {
    public:
        // No path: a font of this machine.
        static std::unique_ptr<FontFile> Load(std::u16string_view path, int32_t face = 0);
        ~FontFile();
        void SetSize(int32_t width, int32_t height); // of an em, in pixels
        int32_t Ascent() const;
        int32_t LineHeight() const;
        int32_t MaxAdvance() const;
        GlyphPicture Draw(char32_t character, bool smooth, int32_t emboldenBy64th = 0) const;

    private:
        struct Face;
        explicit FontFile(std::unique_ptr<Face> face);
        std::unique_ptr<Face> face;
    };
}
