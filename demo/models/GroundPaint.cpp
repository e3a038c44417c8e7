/*
 * Computes the colour of a ground at one point, from smooth noise and from a grid of irregular
 * cells. The functions of u and v get both from Tiled and TiledCells, which wrap at whole units,
 * so that tiles laid side by side show no seam; they mix the results into a base colour, a
 * brightness and details such as petals or pebbles. RockColor takes a point in space instead and
 * does not wrap. Nothing is stored between calls, so points can be asked for in any order.
 */
#include "demo/models/GroundPaint.h"

namespace demo
{
    // Noise that meets itself at the edges in both directions: two looks at it, mixed towards the far edge.
    static float Tiled(float u, float v, float scale, int octaves, float seed)
    {
        // The scale has to be a whole number: with 4.5 the period would be 4 and the edges in u
        // would not meet.
        const int period = int(scale);
        v -= std::floor(v);
        const auto look = [&](float row) { return Fractal({ u * scale, row * scale, seed }, octaves, period); };
        const float near = Smooth(0.8f, 1, v);
        // At v = 1 only look(0) is left, which is also what v = 0 shows; below 0.8 the second look
        // has no weight.
        return look(v) * (1 - near) + look(v - 1) * near;
    }

    static Cell TiledCells(float u, float v, int count, float disorder)
    {
        // Rows wrap by the same trick as columns: the hash sees them modulo the count.
        u -= std::floor(u);
        v -= std::floor(v);
        Cell nearest = { 9, 0, 0, {} };
        float second = 9;
        const int column = int(u * float(count)), row = int(v * float(count));
        for (int j = row - 1; j <= row + 1; j++)
            for (int i = column - 1; i <= column + 1; i++)
            {
                // Column -1 of 14 becomes 13, so a cell beyond the edge has the same random values
                // as the one it repeats. The offset below still uses i and j, as the distance must
                // be to the near copy.
                const int a = (i + count) % count, b = (j + count) % count;
                const NiPoint2 offset = { u * float(count) - float(i) - 0.5f - (Hash(a, b, 11) - 0.5f) * disorder,
                    v * float(count) - float(j) - 0.5f - (Hash(a, b, 12) - 0.5f) * disorder };
                const float distance = offset.Length();
                if (distance < nearest.distance)
                {
                    second = nearest.distance;
                    nearest = { distance, 0, Hash(a, b, 13), offset };
                }
                else
                    second = std::min(second, distance);
            }
        // Zero halfway between the two nearest points and larger towards a cell's inside;
        // CobbleColor finds its joints by it.
        nearest.border = second - nearest.distance;
        return nearest;
    }

    NiColor GrassColor(float u, float v)
    {
        const float patches = Tiled(u, v, 4, 3, 1), blades = Tiled(u * 1.0f, v, 48, 2, 7), fine = Tiled(u, v, 96, 1, 3);
        NiColor color = Lerp(Rgb(0x5B7C36), Rgb(0x7C9A46), patches);
        color = color * (0.72f + blades * 0.4f + fine * 0.16f);
        return Lerp(color, Rgb(0xA9A55C), Smooth(0.62f, 0.8f, Tiled(u, v, 8, 3, 21)) * 0.35f);
    }

    NiColor MeadowColor(float u, float v)
    {
        const Cell cell = TiledCells(u, v, 14, 0.9f);
        const NiColor grass = GrassColor(u, v) * 1.05f;
        // Cells above 0.35 bear no flower. A cell with 0.2 has petals of the second colour up to
        // distance 0.16, and a yellow heart below 0.05.
        if (cell.random > 0.35f || cell.distance > 0.16f)
            return grass;
        const NiColor petals = cell.random < 0.12f   ? Rgb(0xF4F0E2)
                               : cell.random < 0.24f ? Rgb(0xE7C342)
                                                     : Rgb(0xB98AC9);
        return cell.distance < 0.05f ? Rgb(0xD9A52F) : petals;
    }

    NiColor EarthColor(float u, float v)
    {
        const float coarse = Tiled(u, v, 6, 4, 5), fine = Tiled(u, v, 64, 2, 9);
        NiColor color = Lerp(Rgb(0x7C6142), Rgb(0xA98A60), coarse) * (0.85f + fine * 0.3f);
        const Cell pebble = TiledCells(u, v, 18, 0.9f);
        if (pebble.random < 0.22f && pebble.distance < 0.24f)
            color = Lerp(Rgb(0xA79C8A), Rgb(0x7B7164), Clamp01(pebble.offset.y * 3 + 0.5f));
        return color;
    }

    NiColor SandColor(float u, float v)
    {
        // There must be a whole number of waves, here 18, or the ripples would break at v = 1.
        const float ripples = std::sin((v * 18 + Tiled(u, v, 4, 3, 2) * 2.2f) * 6.2831853f) * 0.5f + 0.5f;
        return Lerp(Rgb(0xD6BE8C), Rgb(0xE9D7AC), ripples * 0.6f + Tiled(u, v, 64, 1, 4) * 0.4f);
    }

    NiColor CobbleColor(float u, float v)
    {
        const Cell stone = TiledCells(u, v, 10, 0.75f);
        const float grain = Tiled(u, v, 64, 2, 8);
        const float edge = Smooth(0.06f, 0.24f, stone.border);
        const NiColor face = Lerp(Rgb(0x8C8577), Rgb(0xB4AB98), stone.random) * (0.85f + grain * 0.25f) *
                             (1.06f - stone.offset.y * 0.35f - stone.offset.x * 0.1f);
        return Lerp(Rgb(0x5E5440) * (0.8f + grain * 0.4f), face, edge);
    }

    NiColor RockColor(const NiPoint3& place)
    {
        const float layers = std::sin(place.z * 3 + Fractal(place * 0.8f, 3) * 6) * 0.5f + 0.5f;
        // The limits of cracks are reversed: it is 1 where the noise crosses 0.5 and 0 from 0.03
        // away, which leaves thin lines.
        const float grain = Fractal(place * 5, 3), cracks = Smooth(0.03f, 0, std::abs(Fractal(place * 1.3f, 4) - 0.5f));
        return Lerp(Rgb(0x827B70), Rgb(0xA8A092), layers * 0.5f + grain * 0.5f) *
               (0.8f + grain * 0.35f - cracks * 0.25f);
    }
}
