/*
 * Finds faces, draws their glyphs and packs the pictures into shared pages. FindFont looks for a
 * family among the files given to AddFontFile, then for a fallback family, then among the
 * machine's fonts, and keeps each font it makes. SizedFace::Get draws a glyph when it is first
 * asked for and places it on a page; TakeGlyphPageChange tells which part of a page is new since
 * the last call. FontFile is a way of its own, which hands out single pictures and leaves the
 * pages alone. Pages, files and fonts are shared by the whole process without a lock, so calls
 * must not overlap.
 */
#include "core/Case.h"
#include "core/Log.h"
#include "core/Utf.h"
#include "platform/CodePage.h"
#include "platform/FontInner.h"
#include "platform/Paths.h"

#include FT_OUTLINE_H
#include FT_SFNT_NAMES_H
#include FT_SYNTHESIS_H
#include FT_TRUETYPE_IDS_H
#include FT_TRUETYPE_TABLES_H

#include <fcntl.h>
#include <fontconfig/fontconfig.h>
#include <hb-ft.h>
#include <sys/mman.h>
#include <sys/stat.h>
#include <unistd.h>

#include <algorithm>
#include <cmath>
#include <cstring>
#include <map>
#include <utility>

namespace platform
{
    // Made on first use and never released, since fonts in the store live until the process ends
    // and their faces belong to this library.
    FT_Library FreeType()
    {
        static const FT_Library library = []
        {
            FT_Library made = nullptr;
            FT_Init_FreeType(&made);
            return made;
        }();
        return library;
    }

    // Maps the file into memory instead of reading it. FreeType reads from these bytes for as long
    // as a face is open, so whoever keeps a face must also keep this pointer.
    std::shared_ptr<const FontBytes> FontBytes::Open(const std::filesystem::path& path)
    {
        const int file = path.empty() ? -1 : open(path.c_str(), O_RDONLY | O_CLOEXEC);
        if (file < 0)
            return nullptr;
        struct stat facts;
        void* data = MAP_FAILED;
        // A mapping of zero bytes is an error, so an empty file is turned away with folders and
        // devices.
        if (fstat(file, &facts) == 0 && S_ISREG(facts.st_mode) && facts.st_size > 0)
            data = mmap(nullptr, size_t(facts.st_size), PROT_READ, MAP_PRIVATE, file, 0);
        // The mapping stays valid after its file is closed.
        close(file);
        if (data == MAP_FAILED)
            return nullptr;
        return std::shared_ptr<const FontBytes>(
            new FontBytes(static_cast<const uint8_t*>(data), size_t(facts.st_size)));
    }

    FontBytes::~FontBytes() { munmap(const_cast<uint8_t*>(data), size); }

    // --- Glyph pages ------------------------------------------------------------------------------------------------

    namespace
    {
        // Glyphs stand side by side on shelves, a clear pixel apart.
        struct Page
        {
            // Top and height are fixed when the shelf is made; used grows to the right with each
            // glyph.
            struct Shelf
            {
                int32_t top, height, used;
            };
            // One byte of coverage for each pixel, all zero at first. The vector never changes its
            // size, so a span from GlyphPage stays valid.
            std::vector<uint8_t> pixels = std::vector<uint8_t>(size_t(kGlyphPageSize) * kGlyphPageSize);
            std::vector<Shelf> shelves;
            // The bounds of all writes since the last TakeGlyphPageChange; empty when there were
            // none.
            Rect changed;

            // Takes the lowest shelf with room, but none much taller than the glyph, which would
            // waste space: a height of 16 fits shelves of 16 to 22. Width and height include the
            // clear pixel. False leaves the page as it was.
            bool Place(int32_t width, int32_t height, Point& corner)
            {
                Shelf* best = nullptr;
                for (auto& shelf : shelves)
                    if (shelf.height >= height && shelf.height <= height + height / 4 + 2 &&
                        shelf.used + width <= kGlyphPageSize && (!best || shelf.height < best->height))
                        best = &shelf;
                if (!best)
                {
                    // A new shelf starts right under the last one. Its width is not checked here,
                    // so callers must not ask for more than kGlyphPageSize.
                    const int32_t top = shelves.empty() ? 0 : shelves.back().top + shelves.back().height;
                    if (top + height > kGlyphPageSize)
                        return false;
                    best = &shelves.emplace_back(Shelf{ top, height, 0 });
                }
                corner = { best->used, best->top };
                best->used += width;
                return true;
            }

            // The coverage has no gaps between its rows. Width and height are those of the picture
            // alone, so the pixel reserved beside it stays clear.
            void Write(Point corner, int32_t width, int32_t height, const uint8_t* coverage)
            {
                for (int32_t y = 0; y < height; y++)
                    std::memcpy(&pixels[size_t(corner.y + y) * kGlyphPageSize + size_t(corner.x)],
                        coverage + size_t(y) * size_t(width), size_t(width));
                const Rect area{ corner.x, corner.y, corner.x + width, corner.y + height };
                // An empty rectangle has to be replaced first, or its own coordinates would
                // stretch the union.
                if (changed.IsEmpty())
                    changed = area;
                changed = { std::min(changed.left, area.left), std::min(changed.top, area.top),
                    std::max(changed.right, area.right), std::max(changed.bottom, area.bottom) };
            }
        };

        std::vector<std::unique_ptr<Page>>& Pages()
        {
            // Never freed, so the pages stay usable while other static objects are being
            // destroyed.
            static auto& pages = *new std::vector<std::unique_ptr<Page>>;
            if (pages.empty())
            {
                pages.push_back(std::make_unique<Page>());
                const std::vector<uint8_t> solid(kSolidPixels * kSolidPixels, 255);
                Point corner;
                // On an empty page this gives the corner (0, 0). The solid square is placed before
                // any glyph, so its position does not depend on what is drawn.
                pages[0]->Place(kSolidPixels + 1, kSolidPixels + 1, corner);
                pages[0]->Write(corner, kSolidPixels, kSolidPixels, solid.data());
            }
            return pages;
        }

        void AddToPages(Glyph& glyph, const std::vector<uint8_t>& coverage)
        {
            auto& pages = Pages();
            const int32_t width = glyph.width + 1, height = glyph.height + 1;
            Point corner;
            // A glyph that fits on no page loses its picture but keeps its advance, so the text
            // around it stays in place.
            if (width > kGlyphPageSize || height > kGlyphPageSize)
                return void(glyph.width = glyph.height = 0);
            // Only the newest page is tried; gaps on earlier ones are not filled. Placing on a
            // fresh page cannot fail, as the size was checked above.
            if (!pages.back()->Place(width, height, corner))
            {
                pages.push_back(std::make_unique<Page>());
                pages.back()->Place(width, height, corner);
            }
            pages.back()->Write(corner, glyph.width, glyph.height, coverage.data());
            glyph.page = uint16_t(pages.size() - 1);
            glyph.u = uint16_t(corner.x);
            glyph.v = uint16_t(corner.y);
        }

        // Thin strokes cover pixels by half and would fade: half covered shows as three fifths.
        uint8_t Stronger(uint8_t coverage)
        {
            static const auto table = []
            {
                std::array<uint8_t, 256> made{};
                // The exponent lifts the middle and leaves both ends: 128 becomes 152, while 0 and
                // 255 stay.
                for (size_t i = 0; i < made.size(); i++)
                    made[i] = uint8_t(std::lround(std::pow(double(i) / 255, 0.75) * 255));
                return made;
            }();
            return table[coverage];
        }

        // Copies the bitmap out of the slot, because the next glyph loaded into the face
        // overwrites it. The slot must hold a finished bitmap, not an outline.
        GlyphPicture TakePicture(FT_GlyphSlot slot)
        {
            GlyphPicture picture;
            const FT_Bitmap& bitmap = slot->bitmap;
            picture.width = int32_t(bitmap.width);
            picture.height = int32_t(bitmap.rows);
            picture.left = slot->bitmap_left;
            picture.top = slot->bitmap_top;
            // FreeType counts in 64ths of a pixel; adding 32 rounds to the nearest: 672, or 10.5
            // pixels, becomes 11.
            picture.advance = int32_t((slot->advance.x + 32) >> 6);
            picture.coverage.resize(size_t(picture.width) * size_t(picture.height));
            for (int32_t y = 0; y < picture.height; y++)
            {
                // Rows may be padded, so the step from one to the next is the pitch, not the
                // width.
                const uint8_t* row = bitmap.buffer + ptrdiff_t(y) * bitmap.pitch;
                for (int32_t x = 0; x < picture.width; x++)
                {
                    // A mono bitmap holds eight pixels in a byte, the leftmost in the highest bit:
                    // pixel 10 is bit 5 of byte 1. It is spread to 0 or 255, so both kinds give
                    // the same form of coverage.
                    const uint8_t value = bitmap.pixel_mode == FT_PIXEL_MODE_MONO
                                              ? uint8_t((row[x / 8] >> (7 - x % 8) & 1) * 255)
                                              : row[x];
                    picture.coverage[size_t(y) * size_t(picture.width) + size_t(x)] = value;
                }
            }
            return picture;
        }
    }

    // At least 1, since Pages makes the first page when asked.
    int32_t GlyphPageCount() { return int32_t(Pages().size()); }

    std::span<const uint8_t> GlyphPage(int32_t page)
    {
        const auto& pages = Pages();
        return page >= 0 && size_t(page) < pages.size() ? std::span<const uint8_t>(pages[size_t(page)]->pixels)
                                                        : std::span<const uint8_t>();
    }

    // Hands over the changed area and clears it in one go. Each change is reported once, so a
    // caller that drops the result will not hear of it again.
    Rect TakeGlyphPageChange(int32_t page)
    {
        auto& pages = Pages();
        return page >= 0 && size_t(page) < pages.size() ? std::exchange(pages[size_t(page)]->changed, Rect()) : Rect();
    }

    // --- Faces ------------------------------------------------------------------------------------------------------

    SizedFace::~SizedFace()
    {
        // The shaper uses the face without owning it, so it has to go first. The file's bytes are
        // a member and outlive both.
        if (shaper)
            hb_font_destroy(shaper);
        if (face)
            FT_Done_Face(face);
    }

    hb_font_t* SizedFace::Shaper()
    {
        if (!shaper)
        {
            // Takes its scale from the face at this moment, so the pixel size must be set before;
            // OpenFace does so. With the same load flags as in Get, the advances are hinted like
            // the drawn glyphs.
            shaper = hb_ft_font_create(face, nullptr);
            hb_ft_font_set_load_flags(shaper, FT_LOAD_DEFAULT);
        }
        return shaper;
    }

    // The number is the glyph's index within the face, not a character. The reference stays valid
    // as the table grows, since each glyph has its own allocation.
    const Glyph& SizedFace::Get(uint32_t number)
    {
        auto& entry = glyphs[number];
        if (entry)
            return *entry;
        // Stored before loading, so a glyph that fails stays as an empty one and is not tried
        // again.
        entry = std::make_unique<Glyph>();
        if (FT_Load_Glyph(face, number, FT_LOAD_DEFAULT) != 0)
            return *entry;
        // Must come before rendering, while the outline can still be thickened.
        if (embolden)
            FT_GlyphSlot_Embolden(face->glyph);
        // Glyphs that the font stores as bitmaps arrive finished and need no rendering.
        if (face->glyph->format == FT_GLYPH_FORMAT_OUTLINE)
            FT_Render_Glyph(face->glyph, FT_RENDER_MODE_NORMAL);
        auto picture = TakePicture(face->glyph);
        for (auto& value : picture.coverage)
            value = Stronger(value);
        entry->width = uint16_t(std::min(picture.width, 0xFFFF));
        entry->height = uint16_t(std::min(picture.height, 0xFFFF));
        entry->left = int16_t(picture.left);
        entry->top = int16_t(picture.top);
        entry->advance = int16_t(picture.advance);
        // A space has an advance but no pixels and takes no room on a page.
        if (entry->width && entry->height)
            AddToPages(*entry, picture.coverage);
        return *entry;
    }

    namespace
    {
        struct CellMetrics
        {
            int32_t ascent, descent; // in the face's own units
        };

        // A font's height in game tables is that of its cell, which the face states for Windows apart.
        CellMetrics CellOf(FT_Face face)
        {
            const auto* table = static_cast<const TT_OS2*>(FT_Get_Sfnt_Table(face, FT_SFNT_OS2));
            // FreeType marks a missing table with version 0xFFFF. A table whose two heights are
            // both zero is passed over too, as callers divide by their sum.
            if (table && table->version != 0xFFFF && table->usWinAscent + table->usWinDescent > 0)
                return { table->usWinAscent, table->usWinDescent };
            // FreeType gives the descender as a negative number below the base line; here depth
            // counts as positive.
            return { face->ascender, -face->descender };
        }

        // Opens a new face each time, which the caller must release with FT_Done_Face or give to a
        // SizedFace. Null when there are no bytes or FreeType cannot read them.
        FT_Face OpenFile(const FaceSource& source)
        {
            FT_Face face = nullptr;
            if (!source.file || FT_New_Memory_Face(FreeType(), source.file->Data(), FT_Long(source.file->Size()),
                                    source.index, &face) != 0)
                return nullptr;
            return face;
        }

        struct RegisteredFace
        {
            // The bytes, the face's index in them and whether it is bold, which is enough to open
            // the face again at a size.
            FaceSource source;
            std::vector<std::u16string> names; // lower case
        };

        // Font files of the game, and those of the machine that were asked for.
        struct Files
        {
            // In the order of registration, which FindRegistered and FindFaceWith depend on.
            std::vector<RegisteredFace> faces;
            std::map<std::u16string, bool> paths; // and whether they hold a face
            // By real path, so that a file serving several fonts is mapped once.
            std::map<std::string, std::shared_ptr<const FontBytes>> installed;
        };

        Files& AllFiles()
        {
            static auto& files = *new Files;
            return files;
        }

        // A face names its family once for each language, in the Windows entries as UTF-16 with the high byte first.
        std::vector<std::u16string> FamilyNames(FT_Face face)
        {
            std::vector<std::u16string> names;
            if (face->family_name)
                names.push_back(LowerCase(ToUtf16(face->family_name)));
            for (FT_UInt i = 0; i < FT_Get_Sfnt_Name_Count(face); i++)
            {
                FT_SfntName entry;
                // Entries for other platforms may use other encodings and are skipped. The full
                // name is kept too, so a face can also be asked for by that.
                if (FT_Get_Sfnt_Name(face, i, &entry) != 0 || entry.platform_id != TT_PLATFORM_MICROSOFT ||
                    (entry.name_id != TT_NAME_ID_FONT_FAMILY && entry.name_id != TT_NAME_ID_FULL_NAME &&
                        entry.name_id != TT_NAME_ID_TYPOGRAPHIC_FAMILY))
                    continue;
                std::u16string name;
                // Two bytes make one unit: B3 CB becomes 0xB3CB. An odd byte at the end is
                // ignored.
                for (FT_UInt at = 0; at + 1 < entry.string_len; at += 2)
                    name += char16_t(entry.string[at] << 8 | entry.string[at + 1]);
                name = LowerCase(name);
                if (std::find(names.begin(), names.end(), name) == names.end())
                    names.push_back(std::move(name));
            }
            return names;
        }

        // Enters each scalable face of a file, which may be a collection. True when at least one
        // was entered.
        bool Register(const std::shared_ptr<const FontBytes>& file)
        {
            bool any = false;
            FT_Long count = 1;
            // The count is 1 until the first face has told the real number. The limit of 64 keeps
            // a wild count from a broken file from running on.
            for (FT_Long index = 0; index < std::min<FT_Long>(count, 64); index++)
            {
                FaceSource source{ file, int32_t(index) };
                const FT_Face face = OpenFile(source);
                if (!face)
                    break;
                count = face->num_faces;
                source.bold = face->style_flags & FT_STYLE_FLAG_BOLD;
                // Faces made of fixed bitmaps cannot be set to any height, so they are left out.
                if (FT_IS_SCALABLE(face))
                {
                    AllFiles().faces.push_back({ source, FamilyNames(face) });
                    any = true;
                }
                FT_Done_Face(face);
            }
            return any;
        }

        // The first face of the family is taken whatever its weight, and a later one replaces it
        // when its weight is the one asked for. Without such a face the first stays, and OpenFace
        // thickens it if needed. No file in the result: the family is unknown.
        FaceSource FindRegistered(std::u16string_view family, bool bold)
        {
            const auto name = LowerCase(family);
            FaceSource found;
            for (const auto& face : AllFiles().faces)
                if (std::find(face.names.begin(), face.names.end(), name) != face.names.end())
                    if (!found.file || face.source.bold == bold)
                        found = face.source;
            return found;
        }

        // Chinese and Japanese readers know other shapes of the same characters; null: the edition is no such one.
        const char* LanguageOfShapes()
        {
            switch (CodePage())
            {
                case 874: return "th";
                case 932: return "ja";
                case 936: return "zh-cn";
                case 950: return "zh-tw";
                default: return nullptr;
            }
        }

        // The machine's own fonts, for faces that the game data does not bring and for characters that they lack.
        FaceSource FindInstalled(
            std::string_view family, char32_t character, bool bold, const char* language = LanguageOfShapes())
        {
            using Pattern = std::unique_ptr<FcPattern, decltype(&FcPatternDestroy)>;
            // These letters do not depend on the edition's language, so they go by the list of
            // faces below.
            if (IsGreekOrCyrillic(character))
                language = nullptr;
            const Pattern wanted(FcPatternCreate(), FcPatternDestroy);
            const std::string name(family);
            // Added first, so that the family asked for comes before the general choices.
            if (!name.empty())
                FcPatternAddString(wanted.get(), FC_FAMILY, reinterpret_cast<const FcChar8*>(name.c_str()));
            // Korean faces draw the letters of other alphabets thin and wide.
            const auto good = IsGreekOrCyrillic(character)
                                  ? std::array{ "Noto Sans", "DejaVu Sans", "sans-serif" }
                                  : std::array{ "NanumGothic", "Noto Sans CJK KR", "sans-serif" };
            // fontconfig gives a named family more weight than a language, so the list is added
            // only when no language is asked for.
            if (language)
                FcPatternAddString(wanted.get(), FC_LANG, reinterpret_cast<const FcChar8*>(language));
            else
                for (const char* face : good)
                    FcPatternAddString(wanted.get(), FC_FAMILY, reinterpret_cast<const FcChar8*>(face));
            FcPatternAddInteger(wanted.get(), FC_WEIGHT, bold ? FC_WEIGHT_BOLD : FC_WEIGHT_REGULAR);
            FcPatternAddBool(wanted.get(), FC_SCALABLE, FcTrue);
            // 0 stands for no particular character.
            if (character)
            {
                const std::unique_ptr<FcCharSet, decltype(&FcCharSetDestroy)> set(FcCharSetCreate(), FcCharSetDestroy);
                FcCharSetAddChar(set.get(), character);
                FcPatternAddCharSet(wanted.get(), FC_CHARSET, set.get());
            }
            // fontconfig expects both substitutions before a match: the user's rules, then
            // defaults for what is still open.
            FcConfigSubstitute(nullptr, wanted.get(), FcMatchPattern);
            FcDefaultSubstitute(wanted.get());

            FcResult result = FcResultNoMatch;
            const Pattern match(FcFontMatch(nullptr, wanted.get(), &result), FcPatternDestroy);
            FcLangSet* languages = nullptr;
            // FcFontMatch returns the nearest face even when it does not serve the language, so
            // this is checked. The second search runs without a language and cannot come here
            // again.
            if (language &&
                (!match || FcPatternGetLangSet(match.get(), FC_LANG, 0, &languages) != FcResultMatch ||
                    FcLangSetHasLang(languages, reinterpret_cast<const FcChar8*>(language)) == FcLangDifferentLang))
                return FindInstalled(family, character, bold, nullptr); // no face here is made for it
            // The text belongs to the match and is freed with it; the map below makes its own copy
            // as the key.
            FcChar8* path = nullptr;
            int index = 0, weight = 0;
            if (!match || FcPatternGetString(match.get(), FC_FILE, 0, &path) != FcResultMatch)
                return {};
            FcPatternGetInteger(match.get(), FC_INDEX, 0, &index);
            FcPatternGetInteger(match.get(), FC_WEIGHT, 0, &weight);

            auto& file = AllFiles().installed[reinterpret_cast<const char*>(path)];
            if (!file)
                file = FontBytes::Open(reinterpret_cast<const char*>(path));
            // The upper half of fontconfig's index names a variant of a variable font, so the
            // lower half alone is the face's number. Demibold counts as bold, so OpenFace does not
            // thicken it again.
            return { file, index & 0xFFFF, weight >= FC_WEIGHT_DEMIBOLD, true };
        }

        constexpr std::u16string_view kFallbackFamily = u"돋움";
    }

    bool AddFontFile(std::u16string_view path)
    {
        // The path is noted before the file is opened, and a failure is remembered too. A repeated
        // call neither registers the faces twice nor logs again.
        const auto [known, isNew] = AllFiles().paths.try_emplace(LowerCase(path), false);
        if (!isNew)
            return known->second;
        const auto file = FontBytes::Open(FindPath(path));
        known->second = file && Register(file);
        if (!known->second)
            LogWarning("font file missing or broken: %s", path);
        return known->second;
    }

    std::unique_ptr<SizedFace> OpenFace(const FaceSource& source, int32_t cellHeight, int32_t weight)
    {
        auto sized = std::make_unique<SizedFace>();
        // The bytes are held together with the face that reads from them.
        sized->file = source.file;
        sized->face = OpenFile(source);
        if (!sized->face)
            return nullptr;
        const auto [ascent, descent] = CellOf(sized->face);
        const int32_t cell = std::max(ascent + descent, 1);
        // Turns the height of the cell into that of the em, rounded. With 1000 units to the em,
        // ascent 900 and descent 300, a cell of 24 pixels gives (24000 + 600) / 1200, an em of 20.
        const int32_t em = std::max((cellHeight * sized->face->units_per_EM + cell / 2) / cell, 1);
        FT_Set_Pixel_Sizes(sized->face, 0, FT_UInt(em));
        // Strokes are thickened only when bold is asked for and the face is not bold itself.
        sized->embolden = weight >= 600 && !source.bold;
        return sized;
    }

    // Tries the game's faces in order and opens each one for the test, which is slow for a call
    // per character. Their weight is not considered; bold matters only for the machine's fonts.
    FaceSource FindFaceWith(char32_t character, bool bold)
    {
        for (const auto& face : AllFiles().faces)
            if (const FT_Face opened = OpenFile(face.source))
            {
                // Index 0 is the picture for a missing character.
                const bool has = FT_Get_Char_Index(opened, character) != 0;
                FT_Done_Face(opened);
                if (has)
                    return face.source;
            }
        return FindInstalled({}, character, bold);
    }

    // --- Fonts ------------------------------------------------------------------------------------------------------

    Font::Font(std::unique_ptr<Implementation> implementation, int32_t height)
        : implementation(std::move(implementation)), height(height)
    {
    }

    Font::~Font() = default;

    struct FontStore
    {
        // Fonts are never removed and each has its own allocation, so the pointers stay valid. A
        // request made after new faces were registered gets a new font, while the old one lives on
        // for those who hold it.
        static const Font* Find(std::u16string_view family, int32_t height, int32_t weight)
        {
            struct Made
            {
                std::u16string family;
                int32_t height, weight;
                size_t files; // known when it was looked up: a face may have come since
                std::unique_ptr<Font> font;
            };
            static auto& all = *new std::vector<Made>;
            // Done before the search, so all heights beyond a limit share one font. Zero becomes
            // 1; a negative height is that of the em and is converted in Make.
            height = height ? std::clamp(height, -512, 512) : 1;
            const size_t files = AllFiles().faces.size();
            for (const auto& made : all)
                if (made.height == height && made.weight == weight && made.files == files && made.family == family)
                    return made.font.get();

            all.push_back({ std::u16string(family), height, weight, files, Make(family, height, weight) });
            return all.back().font.get();
        }

        // Of the cell around letters whose em is so high.
        static int32_t CellHeight(const FaceSource& source, int32_t em)
        {
            const FT_Face face = OpenFile(source);
            if (!face)
                return em;
            const auto [ascent, descent] = CellOf(face);
            const int32_t units = std::max<int32_t>(face->units_per_EM, 1);
            FT_Done_Face(face);
            // The reverse of the sum in OpenFace: with 1000 units to the em and a cell of 1200, an
            // em of 20 gives (24000 + 500) / 1000, a cell of 24.
            return std::clamp((em * (ascent + descent) + units / 2) / units, 1, 1024);
        }

        // Looks in the game's files for the family, then for the fallback, and only then on the
        // machine. The result is never null; without any face the font has its height but no
        // glyphs.
        static std::unique_ptr<Font> Make(std::u16string_view family, int32_t height, int32_t weight)
        {
            const bool bold = weight >= 600;
            FaceSource source = FindRegistered(family, bold);
            if (!source.file)
                source = FindRegistered(kFallbackFamily, bold);
            if (!source.file)
                source = FindInstalled(ToUtf8(family), 0, bold);
            // Only possible now, because the ratio of em to cell depends on the face that was
            // found. From here on the height is positive.
            if (height < 0)
                height = CellHeight(source, -height);

            auto inner = std::make_unique<Font::Implementation>();
            inner->cellHeight = height;
            inner->weight = weight;
            if (auto face = OpenFace(source, height, weight))
            {
                const auto [ascent, descent] = CellOf(face->face);
                // The ascent's share of the cell, rounded: for a height of 24 with ascent 900 and
                // descent 300 it is (21600 + 600) / 1200, so the base line lies at 18.
                inner->baseLine = (height * ascent + (ascent + descent) / 2) / std::max(ascent + descent, 1);
                inner->isSubstitute = source.isInstalled;
                inner->faces.push_back(std::move(face));
            }
            else
                LogError("no font on this machine: texts stay invisible");
            return std::unique_ptr<Font>(new Font(std::move(inner), height));
        }
    };

    const Font* FindFont(std::u16string_view family, int32_t height, int32_t weight)
    {
        return FontStore::Find(family, height, weight);
    }

    // --- Single glyphs ----------------------------------------------------------------------------------------------

    struct FontFile::Face : SizedFace
    {
    };

    FontFile::FontFile(std::unique_ptr<Face> face) : face(std::move(face)) {}
    // Has to stand below the definition of Face, which unique_ptr must know in full to delete it.
    FontFile::~FontFile() = default;

    // An empty path takes a regular face of the machine and ignores the index. No size is set
    // here, so SetSize must come before the measures and Draw.
    std::unique_ptr<FontFile> FontFile::Load(std::u16string_view path, int32_t index)
    {
        const FaceSource source =
            path.empty() ? FindInstalled({}, 0, false) : FaceSource{ FontBytes::Open(FindPath(path)), index };
        auto face = std::make_unique<Face>();
        face->file = source.file;
        face->face = OpenFile(source);
        return face->face ? std::unique_ptr<FontFile>(new FontFile(std::move(face))) : nullptr;
    }

    void FontFile::SetSize(int32_t width, int32_t height)
    {
        // A width of 0 makes FreeType use the height for both.
        FT_Set_Pixel_Sizes(face->face, FT_UInt(std::clamp(width, 0, 512)), FT_UInt(std::clamp(height, 1, 512)));
    }

    // These three are in 64ths of a pixel like the advance, and are rounded the same way.
    int32_t FontFile::Ascent() const { return int32_t(face->face->size->metrics.ascender + 32) >> 6; }
    int32_t FontFile::LineHeight() const { return int32_t(face->face->size->metrics.height + 32) >> 6; }
    int32_t FontFile::MaxAdvance() const { return int32_t(face->face->size->metrics.max_advance + 32) >> 6; }

    // Draws anew on each call and returns plain coverage, without the strengthening that
    // SizedFace::Get applies. A failure gives an empty picture.
    GlyphPicture FontFile::Draw(char32_t character, bool smooth, int32_t emboldenBy64th) const
    {
        const FT_Face inner = face->face;
        // Hinting for mono fits the outline to whole pixels, so it has to go with the mono
        // rendering below.
        const FT_Int32 flags = smooth ? FT_LOAD_DEFAULT : FT_LOAD_TARGET_MONO;
        if (FT_Load_Glyph(inner, FT_Get_Char_Index(inner, character), flags) != 0)
            return {};
        if (inner->glyph->format == FT_GLYPH_FORMAT_OUTLINE)
        {
            // In 64ths of a pixel, so 64 makes the outline one pixel wider. The advance stays as
            // it was, and glyphs stored as bitmaps are not thickened.
            if (emboldenBy64th)
                FT_Outline_Embolden(&inner->glyph->outline, emboldenBy64th);
            if (FT_Render_Glyph(inner->glyph, smooth ? FT_RENDER_MODE_NORMAL : FT_RENDER_MODE_MONO) != 0)
                return {};
        }
        return TakePicture(inner->glyph);
    }
}
