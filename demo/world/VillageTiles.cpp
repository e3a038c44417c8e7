// The pictures that the village's ground is made of: one texture of 4 x 4 tiles with four pictures each, and the masks
// by which one tile grows over the next.
#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/Noise.h"
#include "demo/TableText.h"
#include "demo/world/VillageGround.h"
#include "platform/File.h"

#include <algorithm>

namespace demo
{
    namespace
    {
        // Paints two 1024 x 1024 textures texel by texel and saves them with the tables that
        // belong to them. WriteTiles drives it all: it makes the folders, writes the tables, then
        // has PaintTiles and PaintMasks fill an image each. Both turn a texel's place into a tile
        // or shape, a picture and a position from 0 to 1. Paint makes a ground colour of that
        // position from Grain and Spots, while the masks use Grain alone to roughen their edge.
        // Pictures can stand side by side because what reaches their border does not depend on the
        // picture's number.
        constexpr int32_t kTexture = 1024, kPicture = 128;
        // Smaller levels would mix neighbouring tiles.
        constexpr int32_t kLevels = 4;

        // Channels run from 0 to 255 as floats and are rounded down to bytes only in SetPixel.
        struct Rgb
        {
            float r, g, b;
            Rgb operator*(float factor) const { return { r * factor, g * factor, b * factor }; }
        };
        Rgb Mix(const Rgb& a, const Rgb& b, float share)
        {
            // Callers pass sums of noise that can leave 0 to 1; without the clamp std::lerp would
            // run on past both colours.
            share = std::clamp(share, 0.f, 1.f);
            return { std::lerp(a.r, b.r, share), std::lerp(a.g, b.g, share), std::lerp(a.b, b.b, share) };
        }

        // Noise over a picture that goes on at its edges, there the same in all pictures of a tile.
        float Grain(float u, float v, int32_t period, uint32_t seed, uint32_t picture, int32_t octaves = 3)
        {
            // Distance to the nearest border. Below 0.02 only the common noise counts, above 0.22
            // only the picture's own, so any picture of a tile can lie beside any other without a
            // seam.
            const float edge = std::min({ u, v, 1 - u, 1 - v });
            const float common = Fractal(u * float(period), v * float(period), seed, octaves, period);
            // The + 1 keeps picture 0 from getting the seed of the common noise.
            const float own = Fractal(u * float(period), v * float(period), seed + 97 * (picture + 1), octaves, period);
            return std::lerp(common, own, SmoothStep(0.02f, 0.22f, edge));
        }

        // Round spots: flowers, pebbles, leaves. Answers how near the middle of one is, and its number.
        float Spots(float u, float v, int32_t cells, float size, float share, uint32_t seed, float& number)
        {
            const int32_t column = int32_t(u * float(cells)), row = int32_t(v * float(cells));
            // Set before the early return, so the caller gets a number even where there is no
            // spot.
            number = Hash(column, row, seed);
            // The outer ring of cells stays empty, as a spot there could be cut off at the border,
            // where the neighbouring picture has no other half. The share is the highest number
            // that still gets a spot.
            if (number > share || column == 0 || row == 0 || column == cells - 1 || row == cells - 1)
                return 0;
            const float x = u * float(cells) - float(column) - 0.25f - 0.5f * Hash(column, row, seed + 1);
            const float y = v * float(cells) - float(row) - 0.25f - 0.5f * Hash(column, row, seed + 2);
            return 1 - SmoothStep(size * 0.6f, size, std::hypot(x, y));
        }

        Rgb Paint(Cover cover, float u, float v, uint32_t picture)
        {
            const float large = Grain(u, v, 4, 11, picture), fine = Grain(u, v, 32, 12, picture, 2);
            const float blades = Grain(u, v, 16, 13, picture, 4);
            float number;
            // Spots uses the seed and the two after it. Steps of 5 per picture and 40 per cover
            // keep these apart: picture 3 reaches at most 15 + 2 = 17 above its cover's first
            // seed.
            const uint32_t seed = 500 + 40 * uint32_t(cover) + 5 * picture;
            switch (cover)
            {
                case Cover::Sand:
                {
                    const Rgb sand = Mix({ 196, 176, 130 }, { 222, 204, 160 }, 0.5f + large + 0.35f * fine);
                    return Mix(sand, { 150, 140, 122 }, 0.7f * Spots(u, v, 9, 0.3f, 0.12f, seed, number));
                }
                case Cover::Dirt:
                {
                    const Rgb dirt = Mix({ 134, 104, 70 }, { 172, 140, 98 }, 0.5f + 0.9f * large + 0.3f * fine);
                    return Mix(
                        dirt, Rgb{ 168, 158, 140 } * (0.8f + 0.4f * fine), Spots(u, v, 11, 0.34f, 0.16f, seed, number));
                }
                case Cover::Meadow:
                case Cover::Grass:
                {
                    Rgb grass = Mix({ 78, 116, 44 }, { 128, 160, 66 }, 0.45f + 0.5f * large + 0.9f * blades);
                    // Grass ends here; meadow goes on from the same blades with a yellower tint
                    // and flowers.
                    if (cover == Cover::Grass)
                        return grass;
                    grass = Mix(grass, { 150, 168, 74 }, 0.28f);
                    static constexpr Rgb kFlowers[] = { { 240, 236, 220 }, { 238, 206, 84 }, { 196, 120, 190 } };
                    const float flower = Spots(u, v, 13, 0.3f, 0.11f, seed, number);
                    // A flower's number is at most 0.11, so times 27 it stays below 3 and spreads
                    // over the three colours: 0.05 gives 1.35, the second. The remainder keeps the
                    // index in range for the larger numbers of cells without a flower. Spots must
                    // have run in an earlier statement, since it sets the number.
                    return Mix(grass, kFlowers[size_t(number * 27) % 3], 0.9f * flower);
                }
                case Cover::Forest:
                {
                    const Rgb floor = Mix({ 62, 72, 34 }, { 96, 92, 48 }, 0.5f + large + 0.5f * blades);
                    const float leaf = Spots(u, v, 12, 0.36f, 0.3f, seed, number);
                    // Leaves have numbers up to 0.3; those below 0.12 are brown, the others green.
                    return Mix(floor, number < 0.12f ? Rgb{ 140, 104, 52 } : Rgb{ 82, 104, 44 }, 0.6f * leaf);
                }
                case Cover::Rock:
                {
                    // The noise passes through zero along thin winding lines, and its absolute
                    // value is small only there. These lines become the dark cracks.
                    const float cracks = std::abs(Grain(u, v, 5, 14, picture, 4));
                    const Rgb rock = Mix({ 112, 108, 100 }, { 160, 154, 142 }, 0.5f + large + 0.25f * fine);
                    return Mix(rock * 0.62f, rock, SmoothStep(0, 0.07f, cracks));
                }
                case Cover::Cobble:
                {
                    // Stones in rows; every other row is shifted by half a stone.
                    const float row = v * 8, shift = int32_t(row) % 2 ? 0.5f : 0, column = u * 6 + shift;
                    const float x = column - std::floor(column) - 0.5f, y = row - std::floor(row) - 0.5f;
                    // In a shifted row the column runs from 0.5 to just under 6.5, so the border
                    // cuts a stone in two. The remainder turns column 6 into 0, which gives both
                    // halves the same tone. The hash leaves out the picture, so halves in
                    // different pictures match too.
                    const int32_t stone = int32_t(column) % 6;
                    const float tone = Hash(stone, int32_t(row), 15) - 0.5f;
                    // The fifth powers give a square with rounded corners: at x = y = 0.4 the
                    // distance is about 0.46, at x = 0.4, y = 0 it is 0.4. The limits stand high
                    // to low, so the result is 1 on the stone and 0 in the gap.
                    const float gap = SmoothStep(0.5f, 0.36f,
                        std::pow(std::pow(std::abs(x), 5.f) + std::pow(std::abs(y), 5.f), 0.2f) + 0.05f * fine);
                    const Rgb face = Mix(
                        { 138, 130, 120 }, { 182, 172, 156 }, 0.5f + 0.8f * tone + 0.3f * fine - 0.4f * (y + x) * 0.5f);
                    return Mix({ 92, 86, 70 }, face, gap);
                }
                case Cover::Field:
                {
                    // Three whole waves fit across the picture, so the furrows go on in the next
                    // one. A broken number would show as a seam.
                    const float furrow = 0.5f + 0.5f * std::sin(u * 6.2831853f * 3);
                    const Rgb soil = Mix({ 98, 72, 46 }, { 138, 106, 70 }, 0.5f + 0.6f * large + 0.4f * fine);
                    return Mix(soil * 0.85f, { 150, 166, 62 }, SmoothStep(0.55f, 0.95f, furrow + 0.7f * blades));
                }
                case Cover::Earth: return Mix({ 22, 19, 17 }, { 44, 38, 32 }, 0.5f + large + 0.4f * fine);
                case Cover::Flagstone:
                {
                    // Large worn slabs, no two alike.
                    const float row = v * 4, shift = int32_t(row) % 2 ? 0.5f : 0, column = u * 3 + shift;
                    const float x = column - std::floor(column) - 0.5f, y = row - std::floor(row) - 0.5f;
                    const float tone = Hash(int32_t(column) % 3, int32_t(row), 17) - 0.5f;
                    // The larger of both distances gives square corners, unlike the rounded
                    // cobbles.
                    const float gap = SmoothStep(0.5f, 0.44f, std::max(std::abs(x), std::abs(y)) + 0.03f * fine);
                    const float worn = SmoothStep(0.1f, 0.5f, large + 0.3f * blades);
                    const Rgb face = Mix({ 104, 98, 90 }, { 148, 140, 128 }, 0.5f + 0.5f * tone + 0.35f * fine);
                    return Mix({ 40, 36, 32 }, Mix(face, { 96, 92, 74 }, 0.5f * worn), gap);
                }
                case Cover::Count: break;
            }
            // Magenta marks a value without a picture; PaintTiles does not ask for one.
            return { 255, 0, 255 };
        }

        void SetPixel(platform::Image& image, int32_t x, int32_t y, const Rgb& colour, float alpha)
        {
            // The clamp comes first because converting a float outside the byte's range is
            // undefined.
            const auto byte = [](float value) { return uint8_t(std::clamp(value, 0.f, 255.f)); };
            uint8_t* pixel = &image.pixels[size_t(y * image.width + x) * 4];
            pixel[0] = byte(colour.r);
            pixel[1] = byte(colour.g);
            pixel[2] = byte(colour.b);
            pixel[3] = byte(alpha * 255);
        }

        platform::Image PaintTiles()
        {
            platform::Image image(kTexture, kTexture);
            for (int32_t y = 0; y < kTexture; y++)
                for (int32_t x = 0; x < kTexture; x++)
                {
                    // Tiles are 256 texels wide and hold 2 x 2 pictures. Texel x = 400, y = 600
                    // lies in tile 2 * 4 + 1 = 9, and there in picture 0 * 2 + 1 = 1.
                    const int32_t tile = y / 256 * 4 + x / 256;
                    const uint32_t picture = uint32_t(y % 256 / kPicture * 2 + x % 256 / kPicture);
                    // One texel at each side is not shown.
                    const auto place = [](int32_t texel)
                    { return std::clamp((float(texel % kPicture) - 1) / float(kPicture - 3), 0.f, 0.9999f); };
                    // Places after the last cover are filled with grass.
                    const Cover cover = tile < int32_t(Cover::Count) ? Cover(tile) : Cover::Grass;
                    SetPixel(image, x, y, Paint(cover, place(x), place(y), picture), 1);
                }
            return image;
        }

        // The mask of a shape is white at the corners that its number names: 1 north-west, 2 north-east, 4 south-west,
        // 8 south-east.
        platform::Image PaintMasks()
        {
            // Holds each shape from 0 to 15 once. The 512 texel block is repeated four times with
            // other noise: x = 700, y = 100 is shape 2, north-east, in variant 1.
            static constexpr int8_t kShapeAt[4][4] = { { 8, 2, 7, 13 }, { 4, 1, 11, 14 }, { 5, 10, 12, 3 },
                { 6, 9, 0, 15 } };
            platform::Image image(kTexture, kTexture);
            for (int32_t y = 0; y < kTexture; y++)
                for (int32_t x = 0; x < kTexture; x++)
                {
                    const int32_t shape = kShapeAt[y % 512 / kPicture][x % 512 / kPicture];
                    const uint32_t variant = uint32_t(y / 512 * 2 + x / 512);
                    const float u = std::clamp((float(x % kPicture) - 1) / float(kPicture - 3), 0.f, 1.f);
                    const float v = std::clamp((float(y % kPicture) - 1) / float(kPicture - 3), 0.f, 1.f);
                    const auto corner = [&](int32_t bit) { return shape & bit ? 1.f : 0.f; };
                    // Blends the four corners, so shape 5, both western corners, falls from 1 at
                    // the left to 0 at the right.
                    const float cover = std::lerp(std::lerp(corner(1), corner(2), Smooth(u)),
                        std::lerp(corner(4), corner(8), Smooth(u)), Smooth(v));
                    const float ragged = Grain(std::min(u, 0.9999f), std::min(v, 0.9999f), 8, 71, variant, 4);
                    // Noise shifts the line where the cover passes one half. Shapes 0 and 15
                    // bypass it, as strong noise could otherwise put specks into the empty mask or
                    // holes into the full one.
                    const float alpha = shape == 0    ? 0
                                        : shape == 15 ? 1
                                                      : SmoothStep(0.36f, 0.64f, cover + 0.55f * ragged);
                    SetPixel(image, x, y, { 255, 255, 255 }, alpha);
                }
            return image;
        }

        bool WriteTiles()
        {
            // The chain stops at the first failure and answers false; files written before it
            // remain. The numbers in sample.ndt are tile places as PaintTiles counts them, so they
            // must keep the order of Cover.
            return platform::MakeFolders(u"NTexture\\TerrainTiles2\\sample") &&
                   platform::MakeFolders(u"NTexture\\TerrainTiles2\\EdgePattern") && platform::MakeFolders(u"NTPath") &&
                   SaveTable(u"NTexture\\TerrainTiles2\\SetList.ndt", u"// tile sets\r\n[TileName]\r\n1\tsample\r\n") &&
                   SaveTable(u"NTexture\\TerrainTiles2\\sample\\sample.ndt",
                       u"// tiles\r\n[Data]\r\n0\tsand\r\n1\tdirt\r\n2\tgrass\r\n3\tmeadow\r\n4\tforest\r\n5\trock\r\n"
                       u"6\tcobble\r\n7\tfield\r\n8\tearth\r\n9\tflagstone\r\n") &&
                   SaveTable(u"NTexture\\TerrainTiles2\\EdgePattern\\EdgePattern.ndt",
                       u"// masks\r\n[Data]\r\n0\tragged\r\n") &&
                   SaveTable(u"NTPath\\TPathAreaList.ndt",
                       u"// areas of the path grid\r\n<Data>\r\n1\t0\tvillage\t1\t60C060\r\n2\t0\twood\t2\t208020\r\n"
                       u"3\t0\tlake\t3\t4060E0\r\n4\t0\tmill\t4\tC0A060\r\n") &&
                   SaveDds(u"NTexture\\TerrainTiles2\\sample\\sample.dds",
                       platform::PackBlocks(MakeLevels(PaintTiles(), kLevels))) &&
                   SaveDds(u"NTexture\\TerrainTiles2\\EdgePattern\\EdgePattern.dds", MakeLevels(PaintMasks(), kLevels));
        }
        DEMO_PART(TerrainTiles, WriteTiles);
    }
}
