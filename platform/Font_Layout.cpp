/*
 * Turns UTF-16 text into positioned glyphs and lines, and answers questions of width and caret
 * place from the same glyphs. Shape makes one row of items, straight from a table of plain
 * characters where it can and through HarfBuzz where a script demands it. Break cuts that row into
 * lines, and Layout keeps the results in a small hash table. Measure goes through Layout for
 * longer text, while Width, XAt and IndexAt add up advances without keeping anything. Break, XAt
 * and IndexAt share the `scratch` items of one font, so none may run while another still reads
 * them.
 */
#include "platform/FontInner.h"
#include "platform/LineBreaks.h"

#include <hb.h>

#include <algorithm>
#include <cstring>
#include <utility>

namespace platform
{
    namespace
    {
        // The no-break space 0xA0 is left out, so lines do not break after it and it counts in a
        // line's width.
        bool IsBlank(char32_t c) { return c == ' ' || c == '\t' || c == 0x3000; }

        // Scripts whose letters change with their neighbours, and marks that stand on others.
        bool NeedsShaping(char16_t c)
        {
            // The first test lets Latin text through quickly. 0xD7B0 to 0xDFFF takes in the
            // surrogates, so the plain path, which works unit by unit, never meets half of a pair.
            return c >= 0x300 &&
                   (c <= 0x36F || (c >= 0x590 && c <= 0x109F) || (c >= 0x1100 && c <= 0x11FF) ||
                       (c >= 0x1780 && c <= 0x18AF) || (c >= 0x200C && c <= 0x200F) || (c >= 0x20D0 && c <= 0x20FF) ||
                       (c >= 0x302A && c <= 0x302F) || c == 0x3099 || c == 0x309A || (c >= 0xD7B0 && c <= 0xDFFF) ||
                       (c >= 0xFE00 && c <= 0xFE2F) || (c >= 0xFB1D && c <= 0xFDFF));
        }

        // Lines may end before and after these without a blank.
        bool IsWide(char16_t c)
        {
            return c >= 0x1100 && (c <= 0x11FF || (c >= 0x2E80 && c <= 0xD7FF) || (c >= 0xF900 && c <= 0xFAFF) ||
                                      (c >= 0xFF01 && c <= 0xFF60));
        }

        bool StaysWithTextBefore(char16_t c)
        {
            // Closing marks, which must not begin a line.
            constexpr std::u16string_view closing = u"!),.:;?]}%'\"…’”、。〉》」』】〕！），．：；？］｝ー";
            return closing.find(c) != closing.npos;
        }

        bool StaysWithTextAfter(char16_t c)
        {
            // Opening marks, which must not end a line.
            constexpr std::u16string_view opening = u"([{‘“〈《「『【〔（［｛";
            return opening.find(c) != opening.npos;
        }

        // Thai has no blanks between its words. A syllable surely begins before the vowels that are written first, and
        // ends behind the signs that close one.
        bool MayBreakThai(char16_t before, char16_t after)
        {
            constexpr std::u16string_view closing = u"ะำๆฯ";
            const auto isFirstVowel = [](char16_t c) { return c >= 0xE40 && c <= 0xE44; };
            const bool isLetter = after >= 0xE01 && after <= 0xE2E;
            // With a consonant before, 0xE40 after it allows a break; a plain letter after it does
            // not, unless `before` is one of the closing signs. Two first vowels in a row stay
            // together.
            return before >= 0xE01 && before <= 0xE4E &&
                   ((isFirstVowel(after) && !isFirstVowel(before)) ||
                       (isLetter && closing.find(before) != closing.npos));
        }

        // Digits, points and marks belong to the letters before them.
        hb_script_t ScriptOf(char32_t character, hb_script_t before)
        {
            // Common, inherited and unknown characters take the script of the run so far, so a
            // digit or a comma does not cut a run in two.
            const hb_script_t script = hb_unicode_script(hb_unicode_funcs_get_default(), character);
            const bool isAny =
                script == HB_SCRIPT_COMMON || script == HB_SCRIPT_INHERITED || script == HB_SCRIPT_UNKNOWN;
            return isAny ? before : script;
        }

        char32_t CharacterAt(std::u16string_view text, size_t& at)
        {
            // Moves `at` past one unit, or two for a pair: 0xD83D 0xDE00 gives 0x10000 + 0xF400 +
            // 0x200 = 0x1F600. A lone surrogate comes back as it is.
            const char32_t unit = text[at++];
            if (unit >= 0xD800 && unit < 0xDC00 && at < text.size() && text[at] >= 0xDC00 && text[at] < 0xE000)
                return 0x10000 + ((unit - 0xD800) << 10) + (text[at++] - 0xDC00u);
            return unit;
        }
    }

    // Its first bits are the best mixed ones. Texts are short: four characters at a time, and the last four always.
    static uint64_t KeyOf(std::u16string_view text, uint64_t form)
    {
        constexpr size_t step = 4;
        uint64_t key = form + text.size(), word = 0;
        const auto mix = [&]
        {
            key = (key ^ word) * 0x9E3779B97F4A7C15u;
            key ^= key >> 32;
        };
        const auto read = [&](size_t at) { std::memcpy(&word, text.data() + at, sizeof word); };
        // Stops short of the end, since the last four are read below and may overlap: six
        // characters are read as 0 to 3, then 2 to 5.
        for (size_t at = 0; at + step < text.size(); at += step)
        {
            read(at);
            mix();
        }
        // Fewer than four characters cannot be read as a whole word, so they are packed one by
        // one. `word` is still 0 then, because the loop above did not run.
        if (text.size() >= step)
            read(text.size() - step);
        else
            for (const char16_t character : text)
                word = word << 16 | character;
        mix();
        return key;
    }

    bool MayBreakBetween(char16_t before, char16_t after)
    {
        // Two Latin letters give false. The break after a blank is not decided here: Break tests
        // for it itself.
        return MayBreakThai(before, after) || ((IsWide(after) || IsWide(before)) && !IsBlank(after) &&
                                                  !StaysWithTextBefore(after) && !StaysWithTextAfter(before));
    }

    size_t Font::Implementation::FaceFor(char32_t character)
    {
        if (const auto found = facesFound.find(character); found != facesFound.end())
            return found->second;
        // A character that no face has is stored as face 0, so the slow search runs once for each
        // character.
        return facesFound[character] = uint8_t(LookForFace(character));
    }

    size_t Font::Implementation::LookForFace(char32_t character)
    {
        // A substitute's own Greek and Cyrillic are passed over in favour of the faces that follow
        // it. If none of those has the character either, the result may still be face 0.
        for (size_t i = isSubstitute && IsGreekOrCyrillic(character) ? 1 : 0; i < faces.size(); i++)
            if (FT_Get_Char_Index(faces[i]->face, character))
                return i;
        // Control characters have no picture worth a search, and the limit on faces keeps the
        // index well within the uint8_t that it is stored in.
        if (character < ' ' || faces.size() >= 16)
            return 0;
        auto other = OpenFace(FindFaceWith(character, weight >= 600), cellHeight, weight);
        if (!other || !FT_Get_Char_Index(other->face, character))
            return 0; // its own sign for "missing"
        // Faces are only added at the end, so indices already stored in `facesFound` and in the
        // plain table stay right.
        faces.push_back(std::move(other));
        return faces.size() - 1;
    }

    const Font::Implementation::CharacterGlyph& Font::Implementation::AddPlain(
        char16_t character, CharacterGlyph& entry)
    {
        static const Glyph nothing;
        // Set before anything can return, since Plain takes a null glyph to mean "not looked up
        // yet". Controls and zero-width characters keep this empty glyph, with no picture and no
        // advance.
        entry.glyph = &nothing;
        const char32_t shown = character == '\t' || character == 0xA0 ? ' ' : character;
        if (faces.empty() || shown < ' ' || shown == 0xFEFF || shown == 0x200B)
            return entry;
        entry.face = uint8_t(FaceFor(shown));
        auto& face = *faces[entry.face];
        entry.glyph = &face.Get(FT_Get_Char_Index(face.face, shown));
        return entry;
    }

    void Font::Implementation::Shape(std::u16string_view text, std::vector<Item>& items)
    {
        items.clear();
        items.reserve(text.size());
        // Without marks or joined scripts each UTF-16 unit is one item, in text order, and the
        // shaper is not needed.
        if (std::none_of(text.begin(), text.end(), NeedsShaping))
        {
            for (size_t i = 0; i < text.size(); i++)
            {
                const auto& glyph = *Plain(text[i]).glyph;
                items.push_back({ &glyph, int32_t(i), glyph.advance, 0, 0 });
            }
            return;
        }
        // Leaves no items although there is text; Break still makes one line of it.
        if (faces.empty())
            return;
        // Runs of one face and one script each, since that decides how marks are put; they follow the letter that they
        // stand on.
        size_t start = 0, face = 0;
        hb_script_t script = HB_SCRIPT_COMMON;
        for (size_t at = 0; at < text.size();)
        {
            const size_t here = at;
            const char32_t character = CharacterAt(text, at);
            // Blanks, controls and marks stay with the face of the run, even if that face lacks
            // them. The first character of a run has nothing to follow and chooses its own face.
            const bool follows =
                here > start &&
                (IsBlank(character) || character < ' ' || (character >= 0x300 && character <= 0x36F) ||
                    (character >= 0x200C && character <= 0x200F) || (character >= 0xFE00 && character <= 0xFE0F));
            const size_t wanted = follows ? face : FaceFor(character);
            const hb_script_t own = ScriptOf(character, script);
            // In "abกข" the script changes at 2, so 0 to 2 is shaped and `start` becomes 2. While
            // the script is still common, as after leading digits, the first real script joins the
            // run rather than ending it.
            if ((wanted != face || (own != script && script != HB_SCRIPT_COMMON)) && here > start)
                ShapeRun(text, std::exchange(start, here), here, face, items);
            face = wanted;
            script = own;
        }
        // The last run is never empty, as empty text has already left by the plain path.
        ShapeRun(text, start, text.size(), face, items);
    }

    void Font::Implementation::ShapeRun(
        std::u16string_view text, size_t first, size_t end, size_t faceIndex, std::vector<Item>& items)
    {
        auto& face = *faces[faceIndex];
        const std::unique_ptr<hb_buffer_t, decltype(&hb_buffer_destroy)> buffer(hb_buffer_create(), hb_buffer_destroy);
        // The whole text is handed over with the run as a part of it, so the clusters that come
        // back are indices into `text` and not into the run.
        hb_buffer_add_utf16(buffer.get(), reinterpret_cast<const uint16_t*>(text.data()), int(text.size()),
            unsigned(first), int(end - first));
        hb_buffer_guess_segment_properties(buffer.get());
        hb_shape(face.Shaper(), buffer.get(), nullptr, 0);
        unsigned count = 0;
        const auto* infos = hb_buffer_get_glyph_infos(buffer.get(), &count);
        const auto* places = hb_buffer_get_glyph_positions(buffer.get(), &count);
        // From 64ths of a pixel to the nearest whole one: 95 gives 1, 96 gives 2.
        const auto pixels = [](hb_position_t value) { return int16_t((value + 32) >> 6); };
        for (unsigned i = 0; i < count; i++)
        {
            // A control character keeps its item, because Break finds line ends by them, but shows
            // nothing and takes no room.
            const bool control = text[infos[i].cluster] < ' ';
            items.push_back({ control ? Plain('\n').glyph : &face.Get(infos[i].codepoint), int32_t(infos[i].cluster),
                control ? int16_t(0) : pixels(places[i].x_advance), pixels(places[i].x_offset),
                pixels(places[i].y_offset) });
        }
    }

    TextLayout Font::Implementation::Break(std::u16string_view text, bool oneLine, int32_t wrapWidth)
    {
        TextLayout layout;
        auto& items = scratch;
        Shape(text, items);
        layout.glyphs.reserve(items.size());

        // Places the items from `from` up to, but not including, `to` as one line, with the pen
        // back at 0. Offsets and glyph tops count upwards and y downwards, so both are subtracted:
        // with cellHeight 16 and baseLine 12, a glyph of top 10 on the second line gets y = 28 -
        // 10 = 18.
        const auto endLine = [&](size_t from, size_t to, int32_t firstCharacter, int32_t endCharacter)
        {
            TextLine line{ firstCharacter, endCharacter - firstCharacter, 0, int32_t(layout.glyphs.size()), 0 };
            const int32_t base = int32_t(layout.lines.size()) * cellHeight + baseLine;
            int32_t pen = 0;
            for (size_t i = from; i < to; i++)
            {
                const auto& item = items[i];
                const auto& glyph = *item.glyph;
                // Blanks add no glyph but still move the pen.
                if (glyph.width)
                    layout.glyphs.push_back({ glyph.page, glyph.u, glyph.v, glyph.width, glyph.height,
                        int16_t(pen + item.x + glyph.left), int16_t(base - item.y - glyph.top), item.index });
                pen += item.advance;
                // Only a character that is not blank widens the line, so blanks at its end drop
                // out while those between words count.
                if (!IsBlank(text[size_t(item.index)]))
                    line.width = pen;
            }
            line.glyphCount = int32_t(layout.glyphs.size()) - line.firstGlyph;
            layout.width = std::max(layout.width, line.width);
            layout.lines.push_back(line);
        };

        size_t start = 0;   // item that begins the line
        size_t breakAt = 0; // item that may begin the next one; `start`: none yet
        int32_t pen = 0, penAtBreak = 0;
        int32_t firstCharacter = 0;
        for (size_t i = 0; i < items.size(); i++)
        {
            const auto index = size_t(items[i].index);
            const char16_t character = text[index];
            // The line break itself belongs to no line's count, and "\r\n" ends one line, not two.
            // With `oneLine` these characters stay in the row as empty glyphs.
            if ((character == '\n' || character == '\r') && !oneLine)
            {
                endLine(start, i, firstCharacter, int32_t(index));
                if (character == '\r' && i + 1 < items.size() && text[size_t(items[i + 1].index)] == '\n')
                    i++;
                start = breakAt = i + 1;
                firstCharacter = items[i].index + 1;
                pen = penAtBreak = 0;
                continue;
            }
            // The first item of a line is never tested, so each line takes at least one item
            // however narrow the box is.
            if (wrapWidth > 0 && i > start)
            {
                const char16_t before = text[size_t(items[i - 1].index)];
                const bool afterBlank = IsBlank(before) && !IsBlank(character);
                // Noted before the width is tested, so that a word which does not fit can itself
                // move to the next line.
                if (afterBlank || MayBreakBetween(before, char16_t(character)))
                {
                    breakAt = i;
                    penAtBreak = pen;
                }
                // Blanks may stand over the edge: they show nothing.
                if (pen + items[i].advance > wrapWidth && !IsBlank(character))
                {
                    if (breakAt == start) // one long word
                    {
                        breakAt = i;
                        penAtBreak = pen;
                    }
                    endLine(start, breakAt, firstCharacter, items[breakAt].index);
                    firstCharacter = items[breakAt].index;
                    start = breakAt;
                    pen -= penAtBreak;
                    penAtBreak = 0;
                }
            }
            pen += items[i].advance;
        }
        // Empty text still gets one line, so its height is that of a line. A line break at the
        // very end adds no further line.
        if (start < items.size() || layout.lines.empty())
            endLine(start, items.size(), firstCharacter, int32_t(text.size()));
        layout.height = int32_t(layout.lines.size()) * cellHeight;
        return layout;
    }

    const TextLayout& Font::Layout(std::u16string_view text, uint32_t format, int32_t wrapWidth) const
    {
        auto& inner = *implementation;
        const bool oneLine = format & kTextOneLine;
        // A width that has no effect is made 0, so the same text is kept once whatever width the
        // caller passed.
        if (oneLine || !(format & kTextWrap))
            wrapWidth = 0;
        const uint64_t key = KeyOf(text, uint64_t(uint32_t(wrapWidth)) * 2 + oneLine);

        using Link = std::unique_ptr<Implementation::Kept>;
        // Returns the link that holds the entry rather than the entry, so that the caller can take
        // it out of its chain. Different texts can share a key, hence the full comparison.
        const auto find = [&](Implementation::KeptTexts& texts) -> Link*
        {
            for (Link* link = &texts[key >> (64 - Implementation::kKeyBits)]; *link; link = &(*link)->next)
            {
                const Implementation::Kept& kept = **link;
                if (kept.key == key && kept.oneLine == oneLine && kept.wrapWidth == wrapWidth &&
                    std::equal(text.begin(), text.end(), kept.text.begin(), kept.text.end()))
                    return link;
            }
            return nullptr;
        };
        if (const Link* const found = find(inner.recent))
            return (*found)->layout;

        // Two generations: what was not drawn while a thousand others came is forgotten.
        constexpr size_t kKeptTexts = 1024;
        // Replacing `older` destroys its layouts, which is why a returned reference holds only
        // until the next call. Moving the array leaves every chain in `recent` empty.
        if (inner.recentCount >= kKeptTexts)
        {
            inner.older = std::move(inner.recent);
            inner.recentCount = 0;
        }
        Link kept;
        // A text from the older generation moves back with its layout intact. The entry is taken
        // out first, then its successor closes the gap in the chain.
        if (Link* const found = find(inner.older))
        {
            kept = std::move(*found);
            *found = std::move(kept->next);
        }
        else
            kept = std::make_unique<Implementation::Kept>(
                key, std::u16string(text), wrapWidth, oneLine, inner.Break(text, oneLine, wrapWidth));
        Link& first = inner.recent[key >> (64 - Implementation::kKeyBits)];
        kept->next = std::move(first);
        first = std::move(kept);
        // Entries moved back count as well as new ones; a hit in `recent` does not.
        inner.recentCount++;
        return first->layout;
    }

    Rect Font::Measure(std::u16string_view text, uint32_t format, Rect box) const
    {
        Size size{ 0, height };
        // One line needs no layout, so these cases leave the kept texts alone and the height stays
        // that of one line.
        if ((format & kTextOneLine) || text.size() == 1)
            size.width = Width(text);
        else
        {
            const auto& layout = Layout(text, format, box.Width());
            size = { layout.width, layout.height };
        }
        Rect area{ box.left, box.top, box.left + size.width, box.top + size.height };
        // Negative when the text is larger than the box: 120 wide in 100, centred, starts 10 to
        // the left of it. A side without extent moves nothing.
        const int32_t spareX = box.Width() - size.width, spareY = box.Height() - size.height;
        const int32_t x = box.Width() <= 0 ? 0 : format & kTextCentre ? spareX / 2 : format & kTextRight ? spareX : 0;
        const int32_t y = box.Height() <= 0 ? 0 : format & kTextMiddle ? spareY / 2 : format & kTextBottom ? spareY : 0;
        return { area.left + x, area.top + y, area.right + x, area.bottom + y };
    }

    int32_t Font::Width(std::u16string_view text) const
    {
        while (!text.empty() && IsBlank(text.back()))
            text.remove_suffix(1);
        return XAt(text, int32_t(text.size()));
    }

    int32_t Font::XAt(std::u16string_view text, int32_t index) const
    {
        auto& inner = *implementation;
        const size_t count = size_t(std::clamp<int64_t>(index, 0, int64_t(text.size())));
        int32_t pen = 0;
        if (std::none_of(text.begin(), text.end(), NeedsShaping))
        {
            for (size_t i = 0; i < count; i++)
                pen += inner.Plain(text[i]).glyph->advance;
            return pen;
        }
        // Items need not stand in text order, as in scripts written from the right, so all are
        // looked through. A glyph for several characters counts in full once `index` is past its
        // first.
        inner.Shape(text, inner.scratch);
        for (const auto& item : inner.scratch)
            if (size_t(item.index) < count)
                pen += item.advance;
        return pen;
    }

    int32_t Font::IndexAt(std::u16string_view text, int32_t x, bool* rightHalf) const
    {
        bool unused = false;
        bool& right = rightHalf ? *rightHalf : unused;
        right = false;
        if (x < 0 || text.empty())
            return 0;
        auto& inner = *implementation;
        inner.Shape(text, inner.scratch);
        int32_t pen = 0;
        for (const auto& item : inner.scratch)
        {
            // For an item 10 wide at pen 20, x = 24 is its left half and x = 25 its right. Items
            // without advance are never hit.
            if (x < pen + item.advance)
            {
                right = (x - pen) * 2 >= item.advance;
                return item.index;
            }
            pen += item.advance;
        }
        right = true;
        return int32_t(text.size());
    }

    int32_t PreviousWord(std::u16string_view text, int32_t index)
    {
        // Starts one before the caret, so from a word's start it goes on to the word before: in
        // "ab cd", 5 gives 3 and 3 gives 0.
        for (int32_t i = std::min(index - 1, int32_t(text.size()) - 1); i > 0; i--)
            if (!IsBlank(text[size_t(i)]) && IsBlank(text[size_t(i) - 1]))
                return i;
        return 0;
    }

    int32_t NextWord(std::u16string_view text, int32_t index)
    {
        // Starts one after the caret, so a caret at a word's start moves on: in "ab cd", 0 gives 3
        // and 3 gives 5.
        for (int32_t i = std::max(index, 0) + 1; i < int32_t(text.size()); i++)
            if (!IsBlank(text[size_t(i)]) && IsBlank(text[size_t(i) - 1]))
                return i;
        return int32_t(text.size());
    }
}
