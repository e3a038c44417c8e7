// What the sources of the fonts share. For platform/ only.
#pragma once

#include "platform/Font.h"

#include <ft2build.h>
#include FT_FREETYPE_H

#include <array>
#include <filesystem>
#include <memory>
#include <string>
#include <unordered_map>
#include <vector>

struct hb_font_t;

namespace platform
{
    FT_Library FreeType();

    // A font file, mapped: of its megabytes only what is drawn from takes memory.
    class FontBytes
    {
    public:
        static std::shared_ptr<const FontBytes> Open(const std::filesystem::path& path); // null when it cannot be read
        ~FontBytes();
        FontBytes(const FontBytes&) = delete;
        FontBytes& operator=(const FontBytes&) = delete;
        const uint8_t* Data() const { return data; }
        size_t Size() const { return size; }

    private:
        FontBytes(const uint8_t* data, size_t size) : data(data), size(size) {}
        const uint8_t* data;
        size_t size;
    };

    // One glyph of one face at one size, in the shared pages.
    struct Glyph
    {
        uint16_t page = 0, u = 0, v = 0, width = 0, height = 0;
        int16_t left = 0, top = 0; // from the pen on the base line; up is positive
        int16_t advance = 0;
    };

    // A face at a size. Files that share their bytes share them here too.
    struct SizedFace
    {
        std::shared_ptr<const FontBytes> file;
        FT_Face face = nullptr;
        hb_font_t* shaper = nullptr; // made when a script needs it
        bool embolden = false;
        std::unordered_map<uint32_t, std::unique_ptr<Glyph>> glyphs; // by the face's own number

        SizedFace() = default;
        SizedFace(const SizedFace&) = delete;
        ~SizedFace();
        const Glyph& Get(uint32_t number);
        hb_font_t* Shaper();
    };

    struct FaceSource
    {
        std::shared_ptr<const FontBytes> file;
        int32_t index = 0;
        bool bold = false;
        bool isInstalled = false; // on this machine, in place of a face that the game data lacks
    };

    inline bool IsGreekOrCyrillic(char32_t character) { return character >= 0x370 && character < 0x530; }

    std::unique_ptr<SizedFace> OpenFace(const FaceSource& source, int32_t cellHeight, int32_t weight);
    // Another installed face that has the character; no file when there is none.
    FaceSource FindFaceWith(char32_t character, bool bold);

    // The first glyph page starts with some solid pixels, for plain areas.
    constexpr int32_t kSolidPixels = 4;

    struct Font::Implementation
    {
        std::vector<std::unique_ptr<SizedFace>> faces; // the font's own first, then those that fill its gaps
        int32_t cellHeight = 0, weight = 0, baseLine = 0;
        bool isSubstitute = false;

        struct CharacterGlyph
        {
            const Glyph* glyph = nullptr;
            uint8_t face = 0;
        };
        // Plain characters by their UTF-16 value, 256 a page.
        std::array<std::unique_ptr<std::array<CharacterGlyph, 256>>, 256> plain;

        const CharacterGlyph& Plain(char16_t character)
        {
            auto& page = plain[character >> 8];
            if (!page)
                page = std::make_unique<std::array<CharacterGlyph, 256>>();
            auto& entry = (*page)[character & 0xFF];
            return entry.glyph ? entry : AddPlain(character, entry);
        }
        const CharacterGlyph& AddPlain(char16_t character, CharacterGlyph& entry);
        size_t FaceFor(char32_t character); // index into `faces`
        size_t LookForFace(char32_t character);
        std::unordered_map<char32_t, uint8_t> facesFound; // also where no face has it: to look through all takes long

        // Glyphs in a row with their pen places, before lines are broken.
        struct Item
        {
            const Glyph* glyph;
            int32_t index; // first character that it shows
            int16_t advance, x, y;
        };
        void Shape(std::u16string_view text, std::vector<Item>& items);
        void ShapeRun(std::u16string_view text, size_t first, size_t end, size_t face, std::vector<Item>& items);
        TextLayout Break(std::u16string_view text, bool oneLine, int32_t wrapWidth);

        struct Kept
        {
            uint64_t key;
            std::u16string text;
            int32_t wrapWidth;
            bool oneLine;
            TextLayout layout;
            std::unique_ptr<Kept> next;
        };
        static constexpr size_t kKeyBits = 9;
        using KeptTexts = std::array<std::unique_ptr<Kept>, 1 << kKeyBits>; // by the first bits of their keys
        KeptTexts recent, older;
        size_t recentCount = 0;
        std::vector<Item> scratch;
    };
}
