/*
 * Words are first gathered as bare coverage, then painted from it in two passes, the rim below and
 * the letters with their gradient above. Write calls itself for the halves of a text with a line
 * break, and WriteDigitStrip calls it once for each digit on a narrow picture that it then
 * stretches into place.
 */
#include "demo/interface/Lettering.h"

#include "demo/interface/Brush.h"
#include "platform/Font.h"

#include <algorithm>
#include <cmath>

namespace demo
{
    void Write(platform::Image& picture, Rect area, std::u16string_view words, const Lettering& look)
    {
        if (const size_t end = words.find(u'\n'); end != words.npos)
        {
            // A line takes 6/5 of the letter height, and the two bands meet at the area's middle:
            // height 20 gives 24, so in an area from 0 to 60 they are 6 to 30 and 30 to 54.
            const int32_t middle = (area.top + area.bottom) / 2, line = look.height * 6 / 5;
            Write(picture, { area.left, middle - line, area.right, middle }, words.substr(0, end), look);
            return Write(picture, { area.left, middle, area.right, middle + line }, words.substr(end + 1), look);
        }
        const platform::Font& font = *platform::FindFont(look.face, look.height, look.weight);
        const platform::TextLayout layout = font.Layout(words, platform::kTextOneLine, 0);
        // Spacing goes between letters only: five letters 2 apart add 8, not 10.
        const int32_t width = layout.width + look.spacing * (int32_t(words.size()) - 1);
        const int32_t left = area.left + (area.Width() - width) / 2,
                      top = area.top + (area.Height() - layout.height) / 2;

        // As large as the picture, so both share coordinates. The rim needs the whole word's shape
        // before anything is painted.
        platform::Image coverage(picture.width, picture.height); // in the alpha
        for (const platform::PlacedGlyph& glyph : layout.glyphs)
            for (int32_t y = 0; y < glyph.height; y++)
                for (int32_t x = 0; x < glyph.width; x++)
                {
                    const uint8_t part =
                        platform::GlyphPage(glyph.page)[size_t((glyph.v + y) * platform::kGlyphPageSize + glyph.u + x)];
                    const Point at{ left + glyph.x + glyph.index * look.spacing + x, top + glyph.y + y };
                    // Only the picture's bounds count here; the area cuts later, as the painting
                    // loops do not leave it. With nothing but alpha set, the larger colour is the
                    // greater coverage, so overlapping glyphs do not add up.
                    if (part && at.x >= 0 && at.y >= 0 && at.x < picture.width && at.y < picture.height)
                        coverage.Set(at.x, at.y, std::max(coverage.At(at.x, at.y), Color(part) << 24));
                }
        const auto covered = [&](int32_t x, int32_t y) { return float(coverage.At(x, y) >> 24) / 255; };
        const auto paint = [&](int32_t x, int32_t y, Color color, float alpha)
        {
            if (alpha > 0)
                Draw(picture, { x, y, x + 1, y + 1 }, [&](float, float) { return Fade(color, alpha); });
        };
        if (look.edge)
            for (int32_t y = area.top; y < area.bottom; y++)
                for (int32_t x = area.left; x < area.right; x++)
                {
                    float rim = 0;
                    // Coverage within two pixels counts less with distance: 1.2 on the spot, 0.9
                    // one pixel away, 0.6 two away, about 0.35 at the corners.
                    for (int32_t dy = -2; dy <= 2; dy++)
                        for (int32_t dx = -2; dx <= 2; dx++)
                            rim = std::max(
                                rim, covered(x + dx, y + dy) * (1.2f - 0.3f * std::hypot(float(dx), float(dy))));
                    paint(x, y, look.edge, std::clamp(rim, 0.0f, 1.0f));
                }
        // Painted after the rim, which would otherwise cover the letters. The gradient runs over
        // the text's height, not the area's.
        for (int32_t y = area.top; y < area.bottom; y++)
            for (int32_t x = area.left; x < area.right; x++)
                paint(x, y, Mix(look.top, look.bottom, float(y - top) / float(std::max(layout.height, 1))),
                    covered(x, y));
    }

    void WriteDigitStrip(platform::Image& picture, Rect area, int32_t wide, const Lettering& look)
    {
        constexpr std::u16string_view digits = u"0123456789";
        platform::Image narrow(wide * int32_t(digits.size()), area.Height());
        for (size_t i = 0; i < digits.size(); i++)
            Write(narrow, { int32_t(i) * wide, 0, int32_t(i + 1) * wide, narrow.height }, digits.substr(i, 1), look);
        // Below 1 when digits are stretched: with cells of 32 and `wide` 16 it is 0.5, so x = 32
        // reads column 16, where the 1 begins.
        const float share = float(narrow.width) / float(area.Width());
        Draw(picture, area, [&](float x, float y) { return narrow.At(int32_t(x * share), int32_t(y)); });
    }
}
