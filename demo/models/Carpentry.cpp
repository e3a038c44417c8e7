/*
 * Paints one shared picture of building materials and puts together the surfaces that wear it. The
 * picture has strips over its full width, which repeat along u, and single panels below them;
 * kBands and kItems tell both the painters and the shapes where each lies. Each face ends in Quad:
 * Wall and Panel choose its texture coordinates, and Block, Beam, Tube and GableRoof are made of
 * Walls. Faces gather in surface, lights and shine until Finish turns them into a scene object.
 */
#include "demo/models/Carpentry.h"

#include "scenegraph/NiAlphaProperty.h"
#include "scenegraph/NiNode.h"

#include <cmath>
#include <numbers>

namespace demo
{
    static constexpr float kUnitsAcross = 320; // of the model, for one repetition of a strip

    struct Band
    {
        int top, bottom; // pixels
    };
    // Indexed by Strip, in the order of kStrips in PaintBuildingMaterials. The bands fill rows 0
    // to 768 without gap or overlap: the last four sit between plaster, which ends at 336, and
    // stone, which starts at 448. Each is painted over the full width, so one that grows runs into
    // its neighbour.
    static constexpr Band kBands[size_t(Strip::Count)] = { { 0, 128 }, { 128, 336 }, { 448, 576 }, { 576, 640 },
        { 640, 768 }, { 336, 364 }, { 364, 392 }, { 392, 420 }, { 420, 448 } };
    // Left, top, right and bottom, indexed by Item in the order of kPanels, all below row 768
    // where the strips end. Some painters count on the proportions of their rectangle, so a new
    // size may call for new factors there.
    static constexpr Rect kItems[size_t(Item::Count)] = { { 0, 768, 160, 1024 }, { 160, 768, 320, 928 },
        { 320, 768, 400, 928 }, { 400, 768, 656, 896 }, { 656, 768, 784, 896 }, { 784, 768, 848, 832 },
        { 848, 768, 976, 896 }, { 400, 896, 600, 1024 }, { 656, 896, 784, 960 }, { 784, 896, 912, 960 },
        { 784, 832, 848, 896 } };

    // --- Pictures ---

    static NiColor Wood(float along, float across, float seed, const NiColor& dark, const NiColor& light)
    {
        // wander bends the lines of the grain, and fine draws noise out along the wood, 14 against
        // 160, into fibres. Their weights 0.45 and 0.55 add up to 1. seed moves the noise, so
        // boards with different seeds differ.
        const float wander = Fractal({ along * 3, across * 4, seed }, 2) * 1.6f;
        const float grain = std::sin((across * 22 + wander * 5) * 2) * 0.5f + 0.5f;
        const float fine = Noise({ along * 14, across * 160, seed + 5 });
        return Lerp(dark, light, grain * 0.45f + fine * 0.55f);
    }

    // Four rows of twenty tiles, u along the strip and v downwards. The last argument of Fractal
    // equals the factor on u, so the noise comes round after one repetition and the right edge
    // continues the left one. The other strips that pass this argument keep the same rule.
    static NiColorA RoofColor(float u, float v)
    {
        const float rows = v * 4;
        const int row = int(rows);
        const float tiles = u * 20 + (row % 2) * 0.5f;
        // Odd rows are shifted by half a tile, so the edge of the picture cuts one in two. The
        // modulo gives both halves the same tone: close to u = 1 the count is 20.4, and tile 20
        // becomes 0, as at u = 0.
        const int tile = int(std::floor(tiles)) % 20;
        const float x = tiles - std::floor(tiles), y = rows - float(row), tone = Hash(tile, row, 40);
        NiColor color =
            Lerp(Rgb(0x86432E), Rgb(0xB4684A), tone) * (0.82f + Fractal({ u * 96, v * 12, 2 }, 2, 96) * 0.36f);
        // Rounded at its lower end, in the shadow of the row above at its upper one.
        const float end = 1 - std::pow(std::abs(x * 2 - 1), 3.0f) * 0.16f;
        // Past the curve lies the dark gap under a tile: end is 1 at the middle of the tile and
        // 0.84 at its sides.
        if (y > end)
            return color * 0.35f;
        color = color * (0.62f + 0.38f * Smooth(0, 0.35f, y)) * (1 + 0.22f * Smooth(end - 0.14f, end, y));
        color = color * (0.6f + 0.4f * Smooth(0, 0.07f, std::min(x, 1 - x)));
        return Lerp(color, Rgb(0x6C7340), Smooth(0.66f, 0.8f, Fractal({ u * 10, v * 2, 31 }, 3, 10)) * 0.5f); // moss
    }

    static NiColorA PlasterColor(float u, float v)
    {
        const float broad = Fractal({ u * 8, v * 3, 1 }, 4, 8), fine = Fractal({ u * 128, v * 40, 4 }, 2, 128);
        NiColor color = Lerp(Rgb(0xD9C9A3), Rgb(0xF1E6CB), broad) * (0.93f + fine * 0.12f);
        // With its first bound above the second, Smooth falls as v grows: the streaks are
        // strongest at the top and gone at 0.7. The factors 64 on u and 1.5 on v draw them out
        // downwards.
        const float streaks = Smooth(0.55f, 0.85f, Noise({ u * 64, v * 1.5f, 8 }, 64)) * Smooth(0.7f, 0, v);
        color = Lerp(color, Rgb(0xA8946E), streaks * 0.35f);
        color = Lerp(color, Rgb(0x8C7C5C), Smooth(0.82f, 1, v + broad * 0.12f) * 0.55f); // splashes from the ground
        return color * (0.7f + 0.3f * Smooth(0, 0.14f, v));                              // under the eaves
    }

    static NiColorA StoneColor(float u, float v)
    {
        const float rows = v * 4;
        const int row = int(rows);
        // Each row has its own shift, so the upright joints do not form lines through the wall.
        // The added 14 is one whole round and falls away in the modulo.
        const float stones = u * 14 + Hash(row, 3) * 0.9f + 14;
        const float x = stones - std::floor(stones), y = rows - float(row);
        const int stone = int(std::floor(stones)) % 14;
        const float tone = Hash(stone, row, 51), grain = Fractal({ u * 128, v * 16, 6 }, 3, 128);
        // edge is the distance to the nearest joint, roughened by the grain. x counts 2.2 times
        // because a stone is longer than it is high; otherwise the upright joints would look wider
        // than the level ones.
        const float wobble = (grain - 0.5f) * 0.08f,
                    edge = std::min(std::min(x, 1 - x) * 2.2f, std::min(y, 1 - y)) + wobble;
        const NiColor face = Lerp(Rgb(0x857E72), Rgb(0xB3AA98), tone) * (0.82f + grain * 0.34f) * (1.1f - y * 0.25f);
        return Lerp(Rgb(0x5F574A), face, Smooth(0.05f, 0.16f, edge));
    }

    static NiColorA BeamColor(float u, float v)
    {
        NiColor color = Wood(u * 8, v * 0.5f, 3, Rgb(0x3C2715), Rgb(0x6F4C2C));
        // The grain runs along; near the end of the picture it goes over into its beginning.
        const float seam = Smooth(0.9f, 1, u);
        // Wood takes no period as Fractal does, so the join has to be blended. At u = 1 the second
        // call reads along = 0, just what the strip shows at u = 0.
        color = Lerp(color, Wood((u - 1) * 8, v * 0.5f, 3, Rgb(0x3C2715), Rgb(0x6F4C2C)), seam);
        return color * (0.65f + 0.35f * Smooth(0, 0.12f, std::min(v, 1 - v)));
    }

    static NiColorA PlankColor(float u, float v)
    {
        // Twenty upright boards, with v along the wood and u across. The board's number shifts the
        // grain and seeds it, so no two look alike. As 20 is whole, the strip ends on a joint
        // between boards.
        const float boards = u * 20;
        const int board = int(boards);
        const float x = boards - float(board);
        const NiColor color = Wood(v + float(board) * 3, x * 0.4f, float(board), Rgb(0x5E4228), Rgb(0x9A7448)) *
                              (0.8f + Hash(board, 9) * 0.35f);
        const bool isNail = std::abs(x - 0.5f) < 0.06f && (std::abs(v - 0.1f) < 0.012f || std::abs(v - 0.9f) < 0.012f);
        return isNail ? Rgb(0x2E2A26) : color * (0.35f + 0.65f * Smooth(0, 0.1f, std::min(x, 1 - x)));
    }

    // A book's back, with two golden lines.
    static NiColor BindingColor(float u, float v, uint32_t dark, uint32_t light)
    {
        const bool isLine = std::abs(v - 0.2f) < 0.035f || std::abs(v - 0.8f) < 0.035f;
        return isLine ? Rgb(0xC9A24E) : Lerp(Rgb(dark), Rgb(light), Fractal({ u * 64, v * 4, 3 }, 2, 64));
    }
    static NiColorA LeatherColor(float u, float v) { return BindingColor(u, v, 0x5A241C, 0x8A4030); }
    static NiColorA LinenColor(float u, float v) { return BindingColor(u, v, 0x2E4A3A, 0x55775A); }

    static NiColorA ClayColor(float u, float v)
    {
        const float turned = std::sin(v * 40) * 0.03f; // on the wheel
        return Lerp(Rgb(0x9C5636), Rgb(0xC98258), Fractal({ u * 32, v * 3, 6 }, 2, 32)) * (1 + turned);
    }

    static NiColorA CrustColor(float u, float v)
    {
        return Lerp(Rgb(0x74401A), Rgb(0xC98A45), Fractal({ u * 48, v * 4, 9 }, 3, 48));
    }

    static NiColorA DoorColor(float u, float v)
    {
        // There is no 1 - v here, so the frame goes up both sides and over the top, but not along
        // the threshold.
        const float frame = std::min({ u, 1 - u, v * 1.6f });
        if (frame < 0.09f)
            return Wood(v * 2, u, 8, Rgb(0x3C2715), Rgb(0x6F4C2C)) * (0.7f + frame * 4);
        // Between the frames, from 0.09 to 0.91, x runs from 0 to 5, one for each board.
        const float x = (u - 0.09f) / 0.82f * 5, board = std::floor(x);
        NiColor color = Wood(v * 2 + board * 5, (x - board) * 0.4f, board, Rgb(0x4E6A5A), Rgb(0x7C9B83)) *
                        (0.45f + 0.55f * Smooth(0, 0.1f, std::min(x - board, 1 - x + board)));
        // Two iron bands from the left frame to u 0.8. fmod divides the width into tenths, and
        // round the middle of each the brightness goes from 1.1 to 1.9, which makes the studs.
        for (const float band : { 0.24f, 0.76f })
            if (std::abs(v - band) < 0.028f && u < 0.8f)
                color = Rgb(0x34322F) * (std::abs(std::fmod(u * 10, 1.0f) - 0.5f) < 0.14f ? 1.9f : 1.1f);
        // The panel is 160 by 256 pixels, so u is scaled by 0.62, about 160 / 256, to keep the
        // ring round.
        const float ring = NiPoint2{ (u - 0.8f) * 0.62f, v - 0.54f }.Length();
        return ring < 0.03f && ring > 0.016f ? Rgb(0xC9A64E) : color * (0.75f + 0.25f * Smooth(0.09f, 0.2f, frame));
    }

    static NiColorA WindowColor(float u, float v)
    {
        const float frame = std::min({ u, 1 - u, v, 1 - v });
        const bool isBar = std::abs(u - 0.5f) < 0.03f || std::abs(v - 0.42f) < 0.03f;
        if (frame < 0.11f || isBar)
            return Wood(u + v, frame, 2, Rgb(0x4A3019), Rgb(0x7E5936)) * (frame < 0.11f ? 0.75f + frame * 4 : 1);
        // Dusk in the room, the sky on the panes.
        const float sky = Smooth(0.1f, 0.9f, u + (1 - v) - 0.55f + Noise({ u * 4, v * 4, 5 }) * 0.3f);
        const NiColor glass = Lerp(Rgb(0x2B3440), Rgb(0x9DB9CC), sky * 0.75f);
        // The warm glow lies round u 0.35, v 0.8: full within 0.1 of that point and gone at 0.5.
        return Lerp(glass, Rgb(0xE8B562), Smooth(0.5f, 0.1f, NiPoint2{ u - 0.35f, v - 0.8f }.Length()) * 0.45f) *
               (0.55f + 0.45f * Smooth(0.11f, 0.2f, frame));
    }

    static NiColorA ShutterColor(float u, float v)
    {
        // The panel is 80 by 160 pixels. With the factor 0.6 the upright sides take 0.08 / 0.6, or
        // 0.13, of the width, so they do not look much thinner than the rails with 0.08 of the
        // height.
        const float frame = std::min({ u * 0.6f, (1 - u) * 0.6f, v, 1 - v });
        const NiColor paint = Wood(v * 2, u, 6, Rgb(0x4E6A5A), Rgb(0x86A58C));
        if (frame < 0.08f || std::abs(v - 0.5f) < 0.035f)
            return paint * (0.75f + frame * 3);
        // Climbs from 0 to 1 and drops back fourteen times, so each slat goes from 0.45 at its
        // upper edge to 1.1 at its lower one, and the drop looks like a shadow.
        const float slat = v * 14 - std::floor(v * 14);
        return paint * (0.45f + slat * 0.65f);
    }

    static NiColorA ClothColor(float u, float v)
    {
        const bool isRed = int(u * 8) % 2 == 0;
        const float folds = 0.85f + std::sin(u * 50) * 0.08f + Noise({ u * 90, v * 90, 1 }) * 0.1f;
        return (isRed ? Rgb(0xB5382F) : Rgb(0xF0E5CC)) * folds * (0.78f + 0.22f * v);
    }

    // With a golden disc in its middle.
    static NiColor TeamColor(float u, float v, uint32_t color)
    {
        const float folds = 0.86f + std::sin(u * 26) * 0.08f + Noise({ u * 40, v * 40, 1 }) * 0.12f;
        // The panel is twice as wide as it is high, 128 by 64 pixels, so u counts double to make
        // the disc round.
        const bool isSign = std::hypot((u - 0.5f) * 2, v - 0.5f) < 0.24f, isEdge = std::min(v, 1 - v) < 0.07f;
        return (isSign || isEdge ? Rgb(0xE6CC8A) : Rgb(color)) * folds;
    }
    static NiColorA RedClothColor(float u, float v) { return TeamColor(u, v, 0xC0392B); }
    static NiColorA BlueClothColor(float u, float v) { return TeamColor(u, v, 0x2E6FBF); }

    static NiColorA StrawColor(float u, float v)
    {
        const float stalks = Noise({ u * 12, v * 70, 1 }) * 0.6f + Noise({ u * 40 + v * 20, v * 90, 4 }) * 0.4f;
        return Lerp(Rgb(0x8C6D2F), Rgb(0xE0C272), stalks);
    }

    static NiColorA IronColor(float u, float v)
    {
        return Rgb(0x55524E) * (0.7f + Fractal({ u * 8, v * 8, 3 }, 3) * 0.6f);
    }

    static NiColorA DarkColor(float, float) { return Rgb(0x020202); }

    static NiColorA WaterColor(float u, float v)
    {
        return Lerp(Rgb(0x1F3E4A), Rgb(0x7FB3BF), Smooth(0.5f, 0.8f, Fractal({ u * 6, v * 6, 2 }, 3)));
    }

    static NiColorA CanvasColor(float u, float v)
    {
        constexpr float shore = 0.52f;
        const float brush = 0.93f + Fractal({ u * 30, v * 90, 7 }, 2) * 0.14f;
        const auto land = [](float at) // the hills beyond the lake, and how high they are there
        { return shore - 0.1f - 0.08f * std::sin(at * 5 + 0.6f) - 0.04f * std::sin(at * 13); };
        // The landscape at height y, 0 being the top of the canvas. It takes y apart from v
        // because the lake reads it a second time, mirrored.
        const auto scene = [&](float y)
        {
            const NiColor sky = Lerp(Rgb(0x5E9CCB), Rgb(0xF2E3B8), Smooth(0, shore, y));
            const float cloud = Smooth(0.55f, 0.75f, Fractal({ u * 5, y * 14, 3 }, 3)) * Smooth(0.35f, 0.1f, y);
            const NiColor hills = Lerp(Rgb(0x4E7A4A), Rgb(0x7FA05C), Fractal({ u * 16, y * 16, 5 }, 2));
            return y > land(u) ? hills : Lerp(sky, Rgb(0xFFFFFF), cloud * 0.8f);
        };
        if (v < shore)
            return scene(v) * brush;
        const float ripples = std::sin(v * 160 + Noise({ u * 12, v * 30, 2 }) * 6) * 0.012f;
        // Mirrors the scene about the shore: v 0.6 reads y 0.44, moved by up to 0.012 through the
        // ripples. Even v = 1 reads 0.04, so the height never leaves the canvas.
        NiColor color = Lerp(scene(2 * shore - v + ripples), Rgb(0x2E6E8E), 0.42f);
        const float bank = 0.86f + 0.06f * std::sin(u * 7 + 2);
        if (v > bank)
            color = Lerp(Rgb(0x3E5E2E), Rgb(0x86963E), Noise({ u * 40, v * 12, 9 }));
        return color * brush;
    }

    // size sets the pixels of the picture, while the rectangles are given in units of kPicture, as
    // they are in Wall and Panel.
    platform::Image PaintBuildingMaterials(int32_t size)
    {
        platform::Image picture(size, size);
        static constexpr NiColorA (*kStrips[])(float, float) = { RoofColor, PlasterColor, StoneColor, BeamColor,
            PlankColor, LeatherColor, LinenColor, ClayColor, CrustColor };
        static constexpr NiColorA (*kPanels[])(float, float) = { DoorColor, WindowColor, ShutterColor, ClothColor,
            StrawColor, IronColor, WaterColor, CanvasColor, RedClothColor, BlueClothColor, DarkColor };
        // Painter and band are paired by index, here and for the panels below, so a new painter
        // has to stand at the same position as its rectangle.
        for (size_t i = 0; i < std::size(kStrips); i++)
            Fill(picture, { 0, kBands[i].top, kPicture, kBands[i].bottom }, kStrips[i]);
        for (size_t i = 0; i < std::size(kPanels); i++)
            Fill(picture, kItems[i], kPanels[i]);
        return picture;
    }

    // --- Shapes ---

    void Carpenter::Quad(Surface& to, const NiPoint3 (&corners)[4], const NiPoint2 (&texture)[4])
    {
        // Corners go counter-clockwise as seen from the side the normal points to. Each quad
        // brings four places of its own, which keeps edges hard and lets Tube find its normals by
        // position. Indices have 16 bits, so one surface can hold at most 65,536 places.
        const uint16_t first = uint16_t(to.places.size());
        // The cross product of the diagonals still works when two neighbouring corners coincide,
        // as they do in the caps of Tube.
        const NiPoint3 normal = (corners[2] - corners[0]).Cross(corners[3] - corners[1]).Unit();
        for (int i = 0; i < 4; i++)
        {
            to.places.push_back(corners[i]);
            to.normals.push_back(normal);
            to.texture.push_back(texture[i]);
        }
        for (const int i : { 0, 1, 2, 0, 2, 3 })
            to.indices.push_back(uint16_t(first + i));
    }

    // Corners 0 and 1 form the lower edge and must differ, since they give the direction of u.
    // from and to are shares of the strip's height, 0 at its lower border. The strip is stretched
    // to the height of the wall, but keeps its scale along it, so a high surface needs several
    // Walls, as in GableRoof.
    void Carpenter::Wall(const NiPoint3 (&c)[4], Strip strip, float from, float to, float shift)
    {
        // Half a pixel from the neighbours, a little more for the smaller pictures of the distance.
        const Band band = kBands[size_t(strip)];
        const float top = float(band.top + 2) / kPicture, bottom = float(band.bottom - 2) / kPicture;
        const auto v = [&](float height) { return bottom + (top - bottom) * height; };
        // Along the lower edge; what leans stays where it is.
        const NiPoint3 right = (c[1] - c[0]).Unit();
        // With grain 1 a wall 640 long runs through the strip twice, with grain 2 once. As u is
        // measured along the lower edge, a slanted side cuts the pattern instead of squeezing it.
        const auto u = [&](int i) { return (c[i] - c[0]).Dot(right) / (kUnitsAcross * grain) + shift; };
        Quad(surface, c, { { u(0), v(from) }, { u(1), v(from) }, { u(2), v(to) }, { u(3), v(to) } });
    }

    void Carpenter::Panel(const NiPoint3 (&corners)[4], Item item)
    {
        const Rect& r = kItems[size_t(item)];
        const float left = float(r.left + 1) / kPicture, right = float(r.right - 1) / kPicture,
                    top = float(r.top + 1) / kPicture, bottom = float(r.bottom - 1) / kPicture;
        const NiPoint2 texture[] = { { left, bottom }, { right, bottom }, { right, top }, { left, top } };
        Quad(surface, corners, texture);
        const NiPoint3& place = corners[0];
        // The choice hangs on the place of corner 0, so it comes out the same each time the
        // building is made. A larger litShare lights more windows.
        if (item != Item::Window || Hash(int32_t(place.x), int32_t(place.y), int32_t(place.z)) >= litShare)
            return;
        // The lit pane stands 0.4 in front of the window, as two faces in one plane would flicker.
        const NiPoint3 out = (corners[1] - corners[0]).Cross(corners[3] - corners[0]).Unit() * 0.4f;
        Quad(lights, { corners[0] + out, corners[1] + out, corners[2] + out, corners[3] + out }, texture);
    }

    void Carpenter::Shine(const NiPoint3& middle, float radius)
    {
        // A level square that faces up. Its coordinates run from 0 to 1, over a whole texture and
        // not over a rectangle of the shared picture.
        const auto corner = [&](float x, float y) { return middle + NiPoint3{ x * radius, y * radius, 0 }; };
        Quad(shine, { corner(-1, -1), corner(1, -1), corner(1, 1), corner(-1, 1) },
            { { 0, 0 }, { 1, 0 }, { 1, 1 }, { 0, 1 } });
    }

    void Carpenter::Flame(const NiPoint3& foot, float radius, float height)
    {
        constexpr int kSheets = 3;
        for (int side = 0; side < 2 * kSheets; side++) // each sheet has two faces
        {
            // Steps of 60 degrees: side 3 is side 0 turned by 180, the same sheet with left and
            // right exchanged, so it faces the other way. The sheets cross in the upright line
            // over foot.
            const float angle = float(side) * std::numbers::pi_v<float> / kSheets;
            const NiPoint3 out = NiPoint3{ std::cos(angle), std::sin(angle), 0 } * radius, up{ 0, 0, height };
            Quad(lights, { foot - out, foot + out, foot + out + up, foot - out + up },
                { { 0, 1 }, { 1, 1 }, { 1, 0 }, { 0, 0 } });
        }
    }

    void Carpenter::Block(const NiPoint3& center, const NiPoint3& half, Strip strip, float turn, bool withBottom)
    {
        const NiMatrix3 rotation = NiMatrix3::RotationZ(turn);
        const auto corner = [&](float x, float y, float z) {
            return center + rotation * NiPoint3{ x * half.x, y * half.y, z * half.z };
        };
        // The first corner is repeated at the end, so side + 1 needs no modulo. They go
        // counter-clockwise as seen from above, which turns the sides outwards.
        static constexpr float kRound[5][2] = { { -1, -1 }, { 1, -1 }, { 1, 1 }, { -1, 1 }, { -1, -1 } };
        for (int side = 0; side < 4; side++)
        {
            const auto &a = kRound[side], &b = kRound[side + 1];
            // Each side starts 0.23 further along the strip, so neighbours do not show the same
            // piece.
            Wall({ corner(a[0], a[1], -1), corner(b[0], b[1], -1), corner(b[0], b[1], 1), corner(a[0], a[1], 1) },
                strip, 0, 1, float(side) * 0.23f);
        }
        Wall({ corner(-1, -1, 1), corner(1, -1, 1), corner(1, 1, 1), corner(-1, 1, 1) }, strip, 0.1f, 0.9f, 0.4f);
        // Here y runs the other way than on the top, so that the face looks down.
        if (withBottom)
            Wall({ corner(-1, 1, -1), corner(1, 1, -1), corner(1, -1, -1), corner(-1, -1, -1) }, strip, 0.1f, 0.9f,
                0.4f);
    }

    void Carpenter::Beam(const NiPoint3& from, const NiPoint3& to, float width, Strip strip)
    {
        // side and up span the cross-section. The helper axis is z, but with a nearly upright beam
        // that product would be close to 0, so x takes over. A beam along x gets y for side and z
        // for up. from and to must differ, or there is no direction.
        const NiPoint3 along = (to - from).Unit();
        const NiPoint3 side =
                           (std::abs(along.z) > 0.9f ? NiPoint3{ 1, 0, 0 } : NiPoint3{ 0, 0, 1 }).Cross(along).Unit(),
                       up = along.Cross(side);
        const auto corner = [&](const NiPoint3& end, int i)
        { return end + side * (i == 1 || i == 2 ? width / 2 : -width / 2) + up * (i < 2 ? -width / 2 : width / 2); };
        // Taken from the starting point, so beams at different places show different pieces of
        // wood, and one beam keeps its piece each time it is built.
        const float shift = Hash(int(from.x), int(from.y), int(from.z));
        for (int i = 0; i < 4; i++)
        {
            const int next = (i + 1) % 4;
            // The lower edge of the Wall lies along the beam, so the grain does too.
            Wall({ corner(from, next), corner(to, next), corner(to, i), corner(from, i) }, strip, 0, 1,
                shift + float(i) * 0.2f);
        }
        // The two ends list their corners in opposite directions, as they face away from each
        // other.
        Wall({ corner(from, 1), corner(from, 0), corner(from, 3), corner(from, 2) }, strip, 0, 1, shift);
        Wall({ corner(to, 0), corner(to, 1), corner(to, 2), corner(to, 3) }, strip, 0, 1, shift);
    }

    void Carpenter::Tube(const NiPoint3& from, const NiPoint3& to, float radiusFrom, float radiusTo, Strip strip,
        int sides, bool isClosed)
    {
        const NiPoint3 along = (to - from).Unit();
        const NiPoint3 side =
                           (std::abs(along.z) > 0.9f ? NiPoint3{ 1, 0, 0 } : NiPoint3{ 0, 0, 1 }).Cross(along).Unit(),
                       up = along.Cross(side);
        const auto out = [&](int i)
        {
            const float angle = float(i) * 6.2831853f / float(sides);
            return side * std::cos(angle) + up * std::sin(angle);
        };
        // Where the normals of this tube begin. Each Wall adds four, so side i owns those from
        // first + 4 * i; the copy below relies on that number.
        const size_t first = surface.normals.size();
        for (int i = 0; i < sides; i++)
        {
            const NiPoint3 a = out(i), b = out(i + 1);
            // The shift is the arc covered so far. With grain 1 each side thus begins about where
            // the last one ended: radius 10 and 8 sides give steps of 7.85 / 320, or 0.025.
            Wall({ from + a * radiusFrom, from + b * radiusFrom, to + b * radiusTo, to + a * radiusTo }, strip, 0, 1,
                float(i) * radiusFrom * 6.28f / float(sides) / kUnitsAcross);
            // Smooth round the tube.
            const NiPoint3 normals[4] = { a, b, b, a };
            // Replaces the flat normals from Quad by the directions away from the axis. Different
            // radii do not tilt them.
            std::copy(normals, normals + 4, surface.normals.begin() + ptrdiff_t(first + size_t(i) * 4));
        }
        // Closes the end at to and not the one at from. Each piece has its first and last corner
        // in the middle, a triangle in the form of a quad, and keeps the flat normal.
        if (isClosed)
            for (int i = 0; i < sides; i++)
                Wall({ to, to + out(i) * radiusTo, to + out(i + 1) * radiusTo, to }, strip, 0.2f, 0.8f);
    }

    float Carpenter::GableRoof(
        const NiPoint3& center, float halfLength, float halfWidth, float steepness, float overhang)
    {
        // The slope passes through the height of center at halfWidth and goes on below it over the
        // overhang. With halfWidth 100, steepness 1 and overhang 10, the ridge is 100 up, and the
        // eaves lie 108 out and 8 down. The returned height is counted from center and leaves out
        // the thickness.
        const float ridge = halfWidth * steepness, length = halfLength + overhang, thick = 3;
        const float slope = std::sqrt(1 + steepness * steepness), edge = halfWidth + overhang * 0.8f;
        for (const float side : { -1.0f, 1.0f })
        {
            // In bands of one strip's height.
            const int bands = std::max(int(edge * slope / 40 + 0.5f), 1);
            // Band 0 is the eaves, and bands is the ridge. side changes the sign of x and y
            // together, a half turn and not a mirror, so one order of corners faces outwards on
            // both slopes.
            const auto at = [&](float x, int band, float raise)
            {
                const float out = edge * (1 - float(band) / float(bands));
                return center + NiPoint3{ x * length * side, out * side, ridge - out * steepness + raise };
            };
            // A strip fits a height of about 40, so the slope is divided: 108 * 1.41 / 40 rounds
            // to 4 rows. The shift keeps the tiles of neighbouring rows from repeating in line.
            for (int band = 0; band < bands; band++)
                Wall({ at(1, band, thick), at(-1, band, thick), at(-1, band + 1, thick), at(1, band + 1, thick) },
                    Strip::Roof, 0, 1, float(band) * 0.37f);
            // Below, and the boards at the edges.
            Wall({ at(-1, 0, 0), at(1, 0, 0), at(1, bands, 0), at(-1, bands, 0) }, Strip::Planks);
            Wall({ at(1, 0, 0), at(-1, 0, 0), at(-1, 0, thick), at(1, 0, thick) }, Strip::Beam);
            for (const float end : { -1.0f, 1.0f })
            {
                const NiPoint3 low = at(end, 0, 0), high = at(end, bands, 0), up = { 0, 0, thick + 2 },
                               down = { 0, 0, -3 };
                // The order of the corners is reversed at the other end, so that both boards face
                // away from the house.
                if (end > 0)
                    Wall({ high + down, low + down, low + up, high + up }, Strip::Beam);
                else
                    Wall({ low + down, high + down, high + up, low + up }, Strip::Beam);
            }
        }
        Beam(center + NiPoint3{ -length - 1, 0, ridge + thick }, center + NiPoint3{ length + 1, 0, ridge + thick }, 5);
        return ridge;
    }

    // Hands over what was gathered under one name. Without lights and others the bare mesh is
    // enough; otherwise a node holds the mesh, the others and a group for the lights. surface is
    // emptied first, so both ways out leave it ready for the next piece.
    NiPointer<NiAVObject> Carpenter::Finish(const char* name)
    {
        const NiPointer<NiMesh> mesh = surface.ToMesh();
        mesh->SetName(name);
        surface = {};
        if (lights.places.empty() && others.empty())
            return mesh;
        const NiPointer<NiNode> whole = new NiNode, lit = new NiNode;
        whole->SetName(name);
        whole->AttachChild(mesh);
        // exchange empties others while its parts pass to whole, so they do not turn up again in
        // the next piece.
        for (const auto& part : std::exchange(others, {}))
            whole->AttachChild(part);
        lit->SetName("NoShadowGroup");
        whole->AttachChild(lit);
        // Set on the group, so the blending reaches the light meshes but not the walls.
        const NiPointer<NiAlphaProperty> clear = new NiAlphaProperty;
        clear->SetBlending(true);
        lit->AttachProperty(clear);
        // burnsAlways picks the materials for the whole piece at once, so windows and flames
        // gathered together share one. The material's name also becomes the name of the mesh.
        for (auto& [part, material] : { std::pair(&lights, burnsAlways ? "NkFireLight" : "NkNightWindow"),
                 { &shine, burnsAlways ? "NkFireShine" : "NkNightShine" } })
        {
            if (part->places.empty())
                continue;
            const NiPointer<NiMesh> light = part->ToMesh();
            light->SetName(material);
            light->ApplyMaterial(material);
            lit->AttachChild(light);
            *part = {};
        }
        return whole;
    }
}
