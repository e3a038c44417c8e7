/*
 * Makes repeatable pseudo-random patterns from integer cell coordinates and paints pictures on
 * several threads. Hash feeds both Noise, which blends the corners of a cell, and Cells, which
 * scatters one point per cell; Fractal adds up layers of Noise. Fill stands apart: it asks a
 * painter for the colour of each pixel in an area. Nothing is kept between calls.
 */
#include "demo/models/Paint.h"

#include <atomic>
#include <thread>
#include <vector>

namespace demo
{
    float Hash(int32_t x, int32_t y, int32_t z)
    {
        // Unsigned arithmetic, so negative coordinates and overflow simply wrap.
        uint32_t h = uint32_t(x) * 0x8DA6B343u ^ uint32_t(y) * 0xD8163841u ^ uint32_t(z) * 0xCB1AB31Fu;
        h = (h ^ h >> 15) * 0x2C1B3C6Du;
        h = (h ^ h >> 12) * 0x297A2D39u;
        return float((h ^ h >> 15) & 0xFFFFFF) / float(0xFFFFFF);
    }

    static int32_t Wrap(int32_t value, int32_t period)
    {
        // The second % is for negatives: -1 with period 8 stays -1 at first, then becomes 7.
        return period > 0 ? ((value % period) + period) % period : value;
    }

    float Noise(const NiPoint3& place, int32_t period)
    {
        const int32_t x = int32_t(std::floor(place.x)), y = int32_t(std::floor(place.y)),
                      z = int32_t(std::floor(place.z));
        // Slope and curvature are zero at both ends, so the borders between cells don't show.
        const auto ease = [](float t) { return t * t * t * (t * (t * 6 - 15) + 10); };
        const float fx = ease(place.x - float(x)), fy = ease(place.y - float(y)), fz = ease(place.z - float(z));
        const auto mix = [](float a, float b, float t) { return a + (b - a) * t; };
        const auto row = [&](int32_t dy, int32_t dz)
        { return mix(Hash(Wrap(x, period), y + dy, z + dz), Hash(Wrap(x + 1, period), y + dy, z + dz), fx); };
        return mix(mix(row(0, 0), row(1, 0), fy), mix(row(0, 1), row(1, 1), fy), fz);
    }

    float Fractal(NiPoint3 place, int octaves, int32_t period)
    {
        float sum = 0, weight = 0.5f, total = 0;
        for (int i = 0; i < octaves; i++, weight /= 2, period *= 2)
        {
            sum += Noise(place, period) * weight;
            total += weight;
            // Doubling the place makes the next layer twice as fine; the period doubles with it so
            // that all layers still repeat together.
            place = place * 2 + NiPoint3{ 0, 17.3f, 5.1f };
        }
        return sum / total;
    }

    Cell Cells(float x, float y, int32_t period, float disorder)
    {
        const int32_t column = int32_t(std::floor(x)), row = int32_t(std::floor(y));
        Cell nearest = { 9, 0, 0, {} };
        float second = 9;
        for (int32_t j = row - 1; j <= row + 1; j++)
            for (int32_t i = column - 1; i <= column + 1; i++)
            {
                // Only the random numbers wrap, not the position: with period 8, column -1 borrows
                // the point of column 7 but stays left of column 0, so the seam matches.
                const int32_t own = Wrap(i, period);
                const NiPoint2 offset = { x - float(i) - 0.5f - (Hash(own, j, 1) - 0.5f) * disorder,
                    y - float(j) - 0.5f - (Hash(own, j, 2) - 0.5f) * disorder };
                const float distance = offset.Length();
                if (distance < nearest.distance)
                {
                    second = nearest.distance;
                    nearest = { distance, 0, Hash(own, j, 3), offset };
                }
                else
                    second = std::min(second, distance);
            }
        nearest.border = second - nearest.distance;
        return nearest;
    }

    void Fill(platform::Image& picture, const Rect& area, const Painter& painter)
    {
        // Multiplies before dividing: 512 in a picture 256 wide becomes 128. Areas that share an
        // edge round it alike, so no gap opens between them.
        const auto pixel = [&](int32_t place) { return place * picture.width / kPicture; };
        const int32_t left = pixel(area.left), right = pixel(area.right), top = pixel(area.top),
                      bottom = pixel(area.bottom);
        const auto byte = [](float value) { return Color(Clamp01(value) * 255 + 0.5f); };
        std::atomic<int32_t> next = top;
        const auto paintRows = [&]
        {
            for (int32_t y = next++; y < bottom; y = next++)
                for (int32_t x = left; x < right; x++)
                {
                    const NiColorA color = painter(
                        (float(x - left) + 0.5f) / float(right - left), (float(y - top) + 0.5f) / float(bottom - top));
                    picture.Set(x, y, byte(color.a) << 24 | byte(color.r) << 16 | byte(color.g) << 8 | byte(color.b));
                }
        };
        // Declared after next and paintRows, so the threads are joined before what they use goes
        // away, and Fill returns only when the rows are done.
        std::vector<std::jthread> helpers;
        for (unsigned i = 1; i < std::thread::hardware_concurrency(); i++)
            helpers.emplace_back(paintRows);
        paintRows();
    }
}
