/*
 * Draws shapes given as functions from a point to a colour. Draw samples such a function, averages
 * the samples and blends them over the picture; Paste and the simple shapes build a function and
 * pass it to Draw, while DrawWindow stacks three boxes. Colours hold alpha in the top byte, then
 * red, green and blue, and are not multiplied by alpha. Channel and Pack turn them into fractions
 * from 0 to 1 and back.
 */
#include "demo/interface/Brush.h"

#include <algorithm>
#include <cmath>

using platform::Image;

namespace demo
{
    static float Channel(Color color, int32_t shift) { return float(color >> shift & 255) / 255; }
    static Color Pack(float alpha, float red, float green, float blue)
    {
        // Clamped before rounding, so a value slightly above 1 can't spill into the next channel's
        // byte.
        const auto byte = [](float value) { return Color(std::lround(std::clamp(value, 0.0f, 1.0f) * 255)); };
        return byte(alpha) << 24 | byte(red) << 16 | byte(green) << 8 | byte(blue);
    }

    Color Mix(Color from, Color to, float share)
    {
        // Alpha is mixed like the colours and does not weigh them, so mixing with a clear black
        // also darkens. Share 0 gives the first colour, 1 the second.
        const auto mixed = [&](int32_t shift) { return std::lerp(Channel(from, shift), Channel(to, shift), share); };
        return Pack(mixed(24), mixed(16), mixed(8), mixed(0));
    }

    Color Fade(Color color, float alpha)
    {
        return Pack(Channel(color, 24) * alpha, Channel(color, 16), Channel(color, 8), Channel(color, 0));
    }

    void Draw(Image& picture, Rect area, const Shape& shape)
    {
        // Sixteen samples a pixel, at 0.125, 0.375, 0.625 and 0.875 each way; they make the edges
        // smooth.
        constexpr int32_t samples = 4;
        for (int32_t y = area.top; y < area.bottom; y++)
            for (int32_t x = area.left; x < area.right; x++)
            {
                // Weighing by alpha keeps clear samples, whose colour is mostly 0, from darkening
                // an edge. If white covers 8 of 16 samples, alpha and each colour sum are 0.5.
                float sum[4] = {}; // alpha, and colours times alpha
                for (int32_t i = 0; i < samples * samples; i++)
                {
                    const Color color = shape(float(x - area.left) + (float(i % samples) + 0.5f) / samples,
                        float(y - area.top) + (float(i / samples) + 0.5f) / samples);
                    const float alpha = Channel(color, 24) / (samples * samples);
                    sum[0] += alpha;
                    for (int32_t c = 0; c < 3; c++)
                        sum[c + 1] += alpha * Channel(color, 16 - 8 * c);
                }
                const Color below = picture.At(x, y);
                // What lies below shows through by the share left uncovered. With half a pixel of
                // white over opaque black, rest is 0.5, alpha 1 and each colour 0.5.
                const float rest = Channel(below, 24) * (1 - sum[0]), alpha = sum[0] + rest;
                // Where both are clear, the division below would be by zero; the pixel stays as it
                // is.
                if (alpha <= 0)
                    continue;
                for (int32_t c = 0; c < 3; c++)
                    sum[c + 1] = (sum[c + 1] + rest * Channel(below, 16 - 8 * c)) / alpha;
                picture.Set(x, y, Pack(alpha, sum[1], sum[2], sum[3]));
            }
    }

    void Paste(Image& picture, const Image& part, Point at, Rect within)
    {
        // The part is cut to the allowed area. If the two don't meet, the rectangle is empty or
        // reversed and the loops of Draw do nothing.
        const Rect seen{ std::max(within.left, at.x), std::max(within.top, at.y),
            std::min(within.right, at.x + part.width), std::min(within.bottom, at.y + part.height) };
        // Truncation sends all samples of a pixel to the same source pixel, so the part is not
        // blurred. The offsets skip what was cut off at the left and top.
        Draw(picture, seen,
            [&](float x, float y) { return part.At(int32_t(x) + seen.left - at.x, int32_t(y) + seen.top - at.y); });
    }

    void DrawBox(Image& picture, Rect area, const BoxLook& look)
    {
        const float width = float(area.Width()), height = float(area.Height());
        Draw(picture, area,
            [&](float x, float y) -> Color
            {
                // How deep the point lies inside the rounded box.
                const float dx = std::abs(x - width / 2) - (width / 2 - look.radius);
                const float dy = std::abs(y - height / 2) - (height / 2 - look.radius);
                // Distance to the nearest border, negative outside. In a box of 20 by 20 with
                // radius 4, the centre has dx and dy of -6 and a depth of 10; the corner has 4 and
                // 4, which gives about -1.7 and cuts it off.
                const float depth =
                    look.radius - std::hypot(std::max(dx, 0.0f), std::max(dy, 0.0f)) - std::min(std::max(dx, dy), 0.0f);
                if (depth < 0)
                    return 0;
                if (depth < look.borderWidth)
                    return look.border;
                const Color face = Mix(look.top, look.bottom, y / height);
                // The shine is one pixel wide, right inside the border, and fades to nothing at
                // half the height.
                if (depth >= look.borderWidth + 1 || y >= height / 2)
                    return face;
                return Mix(face, look.shine | 0xFF000000, Channel(look.shine, 24) * (1 - 2 * y / height));
            });
    }

    void DrawDisc(Image& picture, Rect area, Color inside, Color edge)
    {
        const float radius = float(area.Width()) / 2, flatness = float(area.Width()) / float(area.Height());
        Draw(picture, area,
            [&](float x, float y) -> Color
            {
                // Stretching y turns the ellipse into a circle, for one test of distance. The edge
                // of 1.5 is measured after that, so a wide, flat disc has a thinner edge above and
                // below.
                const float distance = std::hypot(x - radius, y * flatness - radius);
                return distance > radius ? 0 : distance > radius - 1.5f ? edge : inside;
            });
    }

    void DrawArrow(Image& picture, Rect area, Direction direction, Color color)
    {
        const float width = float(area.Width()), height = float(area.Height());
        Draw(picture, area,
            [&](float x, float y) -> Color
            {
                const bool upright = direction == Direction::Up || direction == Direction::Down;
                float along = upright ? y / height : x / width;
                const float aside = std::abs((upright ? x / width : y / height) - 0.5f);
                // From here, along grows from the tip to the base whatever the direction. The
                // triangle fills the middle half of the area and is 0.8 of its breadth wide at the
                // base.
                if (direction == Direction::Down || direction == Direction::Right)
                    along = 1 - along;
                return along > 0.25f && along < 0.75f && aside < (along - 0.25f) * 0.8f ? color : 0;
            });
    }

    void DrawLine(Image& picture, Rect area, Point from, Point to, float width, Color color)
    {
        const float dx = float(to.x - from.x), dy = float(to.y - from.y), square = dx * dx + dy * dy;
        Draw(picture, area,
            [&](float x, float y) -> Color
            {
                const float px = x - float(from.x), py = y - float(from.y);
                // The nearest place on the line, kept between its ends, which makes them round.
                // Equal ends give a dot instead of a division by zero.
                const float along = square > 0 ? std::clamp((px * dx + py * dy) / square, 0.0f, 1.0f) : 0;
                return std::hypot(px - along * dx, py - along * dy) <= width / 2 ? color : 0;
            });
    }

    void DrawWindow(platform::Image& picture, Rect area, int32_t title, Color bar)
    {
        constexpr Color kDeep = 0xFF14171E, kSteel = 0xFF262C38, kBrass = 0xFF9C8350, kClear = 0;
        const auto inner = [&](int32_t by) -> Rect {
            return { area.left + by, area.top + by, area.right - by, area.bottom - by };
        };
        DrawBox(picture, area, { 8, Fade(kSteel, 0.97f), Fade(kSteel, 0.97f), kDeep, 1 });
        // With clear faces this adds just the brass frame, one pixel inside the dark one. The
        // title bar comes last, to lie over the body.
        DrawBox(picture, inner(1), { 7, kClear, kClear, kBrass, 1 });
        const Rect head = { area.left + 2, area.top + 2, area.right - 2, area.top + title };
        DrawBox(picture, head, { 6, bar, 0xFF2C3443, kClear, 0, Fade(0xFFFFFFFF, 0.15f) });
    }
}
