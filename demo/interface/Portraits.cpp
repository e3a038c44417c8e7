/*
 * Paints the sheets of faces, one for each group, with a grey copy and a strip of small buttons.
 * Every face goes through DrawFace, which picks a banner, a beast, a machine or a person by what
 * the face's data says, and a ground by the shape of the cell. Beasts and machines are worked out
 * pixel by pixel in parts of the cell's width, so the same code serves cards and buttons. The two
 * portrait functions at the end are also open to other code, and they lay a painted figure over a
 * ground in its coat's colour.
 */
#include "demo/interface/Portraits.h"

#include "core/Format.h"
#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/interface/Brush.h"
#include "demo/interface/HeroArt.h"
#include "demo/interface/Palette.h"
#include "demo/models/FigureShape.h"
#include "demo/world/People.h"
#include "platform/File.h"

#include <cmath>

using platform::Image;

namespace demo
{
    namespace
    {
        void DrawGround(Image& sheet, Rect cell, Color color, Color border, float borderWidth)
        {
            DrawBox(sheet, cell, { 6, Mix(color, kNight, 0.45f), Mix(color, kNight, 0.8f), border, borderWidth });
        }

        // A card has a frame of its own, so its picture has none, and its ground fades at the sides.
        void DrawGlow(Image& sheet, Rect cell, Color color)
        {
            const float width = float(cell.Width()), height = float(cell.Height());
            Draw(sheet, cell,
                [=](float x, float y)
                {
                    // Away from the corners, edge is simply the distance to the nearest side as
                    // long as that is below 16, so the ground is clear at the rim and full from 10
                    // pixels inwards. In a corner both distances count together, which rounds it;
                    // beyond the arc edge is negative and the clamp makes it clear.
                    constexpr float round = 16; // corners
                    const float aside = std::max(round - std::min(x, width - x), 0.f),
                                down = std::max(round - std::min(y, height - y), 0.f);
                    const float edge = round - std::hypot(aside, down);
                    return Fade(Mix(Mix(color, kNight, 0.5f), Mix(color, kNight, 0.85f), y / height),
                        std::clamp(edge / 10, 0.f, 1.f));
                });
        }

        // A hero's banner: nobody knows his face, for players choose it.
        void DrawBanner(Image& sheet, Rect cell, const FigureLook& look, FigureLook::Weapon trade)
        {
            const float width = float(cell.Width()), height = float(cell.Height()), hem = width * 0.05f;
            const Color cloth = 0xFF000000 | look.tunic, trim = 0xFF000000 | look.trim;
            Draw(sheet, cell,
                [=](float px, float y) -> Color
                {
                    // Both are distances to the cloth's edge, and a negative one means outside it.
                    // The lower edge rises towards the middle by 0.35 of the distance from the
                    // side: in a cell 72 wide the middle ends about 11.6 pixels higher than the
                    // tips. The smaller of the two also tells where the trim runs.
                    const float x = std::abs(px - width / 2), side = width * 0.46f - x;
                    const float low = height - 1 - (width * 0.46f - x) * 0.35f - y; // a swallow's tail
                    if (side < 0 || low < 0)
                        return 0;
                    // A little over two waves across the cloth. With the 0.18 below, the share of
                    // night stays between 0.06 and 0.3, and the shade towards the bottom adds at
                    // most 0.25, so it can't leave the range from 0 to 1.
                    const float fold = 0.12f * std::sin(px / width * 14);
                    const Color color = std::min(side, low) < hem || y < hem ? trim : cloth;
                    return Mix(color, kNight, 0.18f + fold + 0.25f * y / height);
                });
            // For a cell 72 wide the weapon gets a square of 41, set in by 15 and 3 below the top.
            const int32_t side = cell.Width() * 4 / 7, inset = (cell.Width() - side) / 2; // above a card's plate
            const int32_t top = cell.top + cell.Width() / 20;
            DrawTradeWeapon(sheet, { cell.left + inset, top, cell.left + inset + side, top + side }, trade);
        }

        // Foxes and wolves: ears, a long nose, and eyes that see everything.
        void DrawBeast(Image& sheet, Rect cell, Color fur)
        {
            const float size = float(cell.Width());
            Draw(sheet, cell,
                [=](float px, float py) -> Color
                {
                    // The distance from the middle makes both halves alike. Height is divided by
                    // the width too, so on a tall card the head keeps its shape and the space
                    // below it stays empty.
                    const float x = std::abs(px / size - 0.5f), y = py / size;
                    // Half the head's width at this height: 0.34 at most, at 0.42, and from there
                    // down to about 0.24 at the top and 0.10 at the chin.
                    const float cheeks = 0.34f - std::abs(y - 0.42f) * (y < 0.42f ? 0.45f : 0.62f);
                    // A triangle with its tip at 0.06, which widens downwards and reaches into the
                    // head.
                    const bool ear = y > 0.06f && y < 0.34f && std::abs(x - 0.21f) < (y - 0.06f) * 0.42f;
                    // The first test that fits decides the pixel, so eyes and nose come before the
                    // ears' insides, and both before the fur that would hide them.
                    if (std::hypot(x - 0.13f, (y - 0.4f) * 1.3f) < 0.035f || std::hypot(x, y - 0.72f) < 0.05f)
                        return 0xFF1A1410;
                    if (ear && y > 0.16f && std::abs(x - 0.21f) < (y - 0.16f) * 0.25f)
                        return Mix(fur, 0xFF1A1410, 0.6f);
                    if (y < 0.2f || y > 0.8f || x > cheeks)
                        return ear ? fur : 0;
                    // The pale muzzle is a wedge that starts at 0.42 and widens downwards; the
                    // pale cheeks are a rim that starts at 0.3. At 0.6 the muzzle reaches 0.09
                    // from the middle, and the rim begins at about 0.2.
                    return x < 0.5f * (y - 0.42f) || x > cheeks - 0.1f * (y - 0.3f) ? 0xFFF0E8DC : fur;
                });
        }

        // Machines of the battlefields: timbers, in parts of the picture's width.
        struct Timber
        {
            // From one end to the other, with round ends; width is the whole thickness. Where both
            // ends are the same point it becomes a disc of that diameter, which is how wheels,
            // hubs and the stone are made.
            float x, y, toX, toY, width;
            Color color;
        };
        constexpr Color kWood = 0xFF9A6E42, kShade = 0xFF6A4628, kIron = 0xFF3A3430, kStone = 0xFFB4B0A8,
                        kRope = 0xFFE0CC9C;
        // Painted in this order, so later timbers cover earlier ones: a hub has to follow its
        // wheel, and the near side of the frame comes after the arm.
        constexpr Timber kThrower[] = {
            { 0.3f, 0.78f, 0.52f, 0.36f, 0.07f, kShade }, // the far side of its frame
            { 0.82f, 0.2f, 0.9f, 0.36f, 0.02f, kRope },
            { 0.9f, 0.4f, 0.9f, 0.4f, 0.15f, kStone },
            { 0.2f, 0.62f, 0.84f, 0.18f, 0.06f, kWood }, // its arm
            { 0.2f, 0.66f, 0.2f, 0.68f, 0.19f, kIron },
            { 0.7f, 0.78f, 0.5f, 0.36f, 0.07f, kWood },
            { 0.5f, 0.4f, 0.5f, 0.4f, 0.09f, kIron },
            { 0.16f, 0.78f, 0.86f, 0.78f, 0.08f, kWood },
            { 0.28f, 0.85f, 0.28f, 0.85f, 0.17f, kShade },
            { 0.28f, 0.85f, 0.28f, 0.85f, 0.06f, kIron },
            { 0.74f, 0.85f, 0.74f, 0.85f, 0.17f, kShade },
            { 0.74f, 0.85f, 0.74f, 0.85f, 0.06f, kIron },
        };
        // The three strokes of the sail are thicker than the steps between them, so they run
        // together into one cloth, and the mast before them is hidden where they cross it.
        constexpr Timber kFerry[] = {
            { 0.5f, 0.14f, 0.5f, 0.7f, 0.05f, kShade }, // the mast, and its sail
            { 0.36f, 0.24f, 0.64f, 0.24f, 0.12f, kRope },
            { 0.34f, 0.34f, 0.66f, 0.34f, 0.14f, kRope },
            { 0.32f, 0.45f, 0.68f, 0.45f, 0.14f, kRope },
            { 0.28f, 0.17f, 0.72f, 0.17f, 0.04f, kShade },
            { 0.14f, 0.66f, 0.86f, 0.66f, 0.07f, kWood },
            { 0.2f, 0.74f, 0.8f, 0.74f, 0.11f, kShade },
            { 0.27f, 0.81f, 0.73f, 0.81f, 0.08f, kWood },
            { 0.08f, 0.89f, 0.92f, 0.89f, 0.06f, 0xFF7AB0C8 },
        };

        void DrawMachine(Image& sheet, Rect cell, std::span<const Timber> timbers)
        {
            const float size = float(cell.Width());
            for (const Timber& t : timbers)
                Draw(sheet, cell,
                    [&](float px, float py) -> Color
                    {
                        const float x = px / size - t.x, y = py / size - t.y, dx = t.toX - t.x, dy = t.toY - t.y;
                        // The nearest point on the timber, as a part of its length; the clamp
                        // rounds the ends. For a disc the length is zero, and the tiny divisor
                        // keeps this at 0 instead of dividing zero by zero.
                        const float along =
                            std::clamp((x * dx + y * dy) / std::max(dx * dx + dy * dy, 1e-6f), 0.f, 1.f);
                        // Measured in half widths, so 1 is the rim: for a width of 0.17 that is a
                        // distance of 0.085. The outer three tenths are darkened as an outline.
                        const float away = std::hypot(x - dx * along, y - dy * along) / t.width * 2;
                        return away > 1 ? 0 : Mix(t.color, kNight, away > 0.7f ? 0.4f : 0);
                    });
        }

        // Works on a copy, so the coloured sheet that is passed in stays as it is.
        Image InGrey(Image picture)
        {
            for (int32_t y = 0; y < picture.height; y++)
                for (int32_t x = 0; x < picture.width; x++)
                {
                    const Color color = picture.At(x, y);
                    // Green counts most and blue least. The result is then pressed together: black
                    // becomes 20 and white 224, so it always fits into its byte. Alpha is kept,
                    // and clear places stay clear.
                    const uint32_t grey =
                        ((color >> 16 & 255) * 3 + (color >> 8 & 255) * 6 + (color & 255)) / 10 * 4 / 5 + 20;
                    picture.Set(x, y, (color & 0xFF000000) | grey << 16 | grey << 8 | grey);
                }
            return picture;
        }

        // A trade comes first, whatever else the face has; then fur, then a machine's code. What
        // has none of them is a person. A cell higher than wide is taken for a card and gets the
        // fading ground, others get the framed one.
        void DrawFace(Image& sheet, Rect cell, const Face& face)
        {
            constexpr Color meadow = 0xFF4A6A3E;
            const bool isCard = cell.Height() > cell.Width();
            if (face.trade != FigureLook::Bare)
                return DrawBanner(sheet, cell, face.look, face.trade);
            // Empty for all codes but these two, which is what the test below relies on.
            const std::span<const Timber> machine = face.code == kThrowerCode ? kThrower
                                                    : face.code == kFerryCode ? std::span<const Timber>(kFerry)
                                                                              : std::span<const Timber>();
            if (!face.fur && machine.empty())
                return isCard ? DrawCardPortrait(sheet, cell, face.look) : DrawPortrait(sheet, cell, face.look, kBrass);
            isCard ? DrawGlow(sheet, cell, meadow) : DrawGround(sheet, cell, meadow, kBrass, 1.2f);
            face.fur ? DrawBeast(sheet, cell, 0xFF000000 | face.fur) : DrawMachine(sheet, cell, machine);
        }

        // Goes through the whole list of faces once for every group. A group without faces still
        // gets its files, with nothing on them.
        bool WritePortraits()
        {
            constexpr int32_t columns = 4, rows = 5, small = 40, kLooks = 4; // of a button
            constexpr std::pair<int32_t, const char16_t*> groups[] = { { 0, u"Hero" }, { 1, u"Soldier1" },
                { 2, u"Soldier2" }, { 3, u"Soldier3" }, { kMachineFaces, u"Weapon1" } };
            bool good = platform::MakeFolders(u"NGImg/SolPortrait");
            for (const auto& [group, name] : groups)
            {
                const auto [width, height] = kPortraitCell;
                Image sheet(columns * width, rows * height), strip(kLooks * small, rows * small);
                for (const Face& face : GetFaces())
                {
                    if (face.group != group)
                        continue;
                    // Cells are counted along the rows: cell 6 is column 2 of row 1, so it starts
                    // at 146, 89. One pixel is left free at the right and at the bottom, which
                    // makes the drawn part 72 by 88.
                    const int32_t column = face.cell % columns, row = face.cell / columns;
                    const int32_t left = column * width, top = row * height;
                    DrawFace(sheet, { left, top, left + width - 1, top + height - 1 }, face);
                    // Only faces of the first column, cells 0, 4, 8 and so on, have a button in
                    // the strip, in the row they have on the sheet. All four looks are the same
                    // picture.
                    for (int32_t look = 0; look < kLooks && column == 0; look++)
                        DrawFace(strip, { look * small, row * small, (look + 1) * small, (row + 1) * small }, face);
                }
                const std::u16string path = Format(u"NGImg/SolPortrait/%s_", name);
                // A failure is remembered, and the next groups are still written; within a group
                // it skips the files after it.
                good &= SaveTga(path + u"Enable.tga", sheet) && SaveTga(path + u"Disable.tga", InGrey(sheet)) &&
                        SaveTga(path + u"40X40.tga", strip);
            }
            return good;
        }
        DEMO_PART(Portraits, WritePortraits);
    }

    void DrawPortrait(Image& sheet, Rect cell, const FigureLook& look, Color border, float borderWidth)
    {
        // The figure is pasted two pixels lower than the cell and cut off inside the border, so
        // that the frame, which is drawn first, isn't painted over.
        constexpr float across = 18; // of what is seen, in the model's units
        const int32_t side = cell.Width();
        DrawGround(sheet, cell, 0xFF000000 | look.tunic, border, borderWidth);
        Paste(sheet, PaintPortrait(look, side, across), { cell.left, cell.top + 2 },
            { cell.left + 2, cell.top + 2, cell.right - 1, cell.bottom - 1 });
    }

    void DrawCardPortrait(Image& sheet, Rect cell, const FigureLook& look)
    {
        constexpr float across = 34; // so that the head is above the plate with his numbers
        // The picture is square and as wide as the card is high, so it sticks out on both sides.
        // With a card of 72 by 88 it starts 8 to the left of it, and the clipping rectangle cuts
        // off what is too much.
        const int32_t side = cell.Height();
        DrawGlow(sheet, cell, 0xFF000000 | look.tunic);
        Paste(sheet, PaintPortrait(look, side, across), { (cell.left + cell.right - side) / 2, cell.top },
            { cell.left + 3, cell.top, cell.right - 3, cell.bottom - 4 });
    }
}
