/*
 * Paints pictures by formula and saves them as TGA files: coloured bars, a lit crown and a sheet
 * of signs in two looks. A sign's function takes a point measured from the middle, y downwards,
 * and works out how deep it lies inside the outline, negative being outside. Solid turns that
 * depth into opacity, and PaintIcon sets the result on a framed box. WriteBossPictures makes the
 * folders before anything is saved into them.
 */
#include "demo/interface/WorldBossArt.h"

#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/interface/Brush.h"
#include "platform/File.h"

#include <algorithm>
#include <cmath>

using platform::Image;

namespace demo
{
    namespace
    {
        constexpr Color kGold = 0xFFE6CC8A, kBrass = 0xFF9C8350, kBone = 0xFFE8E0CC, kNight = 0xFF14171E;

        // Softens the edge over one pixel: depth -0.5 is clear, 0 half covered, 0.5 full.
        Color Solid(Color color, float inside) { return Fade(color, std::clamp(inside + 0.5f, 0.f, 1.f)); }

        Color PaintCrown(float x, float y) // from the middle
        {
            // Adding 35 keeps fmod's argument positive across the cell. At x = 0 this gives 7, so
            // the edge is at y = -11; at x = 5 it gives -5, a notch down to y = 1.
            const float teeth = 7 - std::abs(std::fmod(x + 35, 10.f) - 5) * 2.4f; // five points
            return Solid(
                Mix(0xFFFFF0B0, 0xFFB07820, (y + 12) / 24), std::min({ 13 - std::abs(x), y + 4 + teeth, 9 - y }));
        }
        Color PaintSkull(float x, float y)
        {
            // min cuts shapes to their overlap, max below joins them. Without y + 3 the jaw's
            // strip would rise through the top of the head.
            const float head = 10 - std::hypot(x, y + 3), jaw = std::min(6 - std::abs(x), 12 - y),
                        eyes = 2.8f - std::hypot(std::abs(x) - 4, y + 2);
            return eyes > 0 ? kNight : Solid(kBone, std::max(head, std::min(jaw, y + 3)));
        }
        Color PaintShield(float x, float y)
        {
            return Solid(x < 0 ? 0xFF90B8E0 : 0xFF5880B0,
                std::min(10 - std::abs(x) - std::max(y, 0.f) * 0.6f, 12 - std::abs(y)));
        }
        Color PaintFlame(float x, float y)
        {
            // The sine is still about 0.5 at the foot, so 14 - y has to cut the flame off there.
            const float inside =
                9 * std::sin(std::clamp((y + 14) / 28, 0.f, 1.f) * 2.6f) - std::abs(x - 2 * std::sin(y * 0.35f));
            return Solid(Mix(0xFFFF5A18, 0xFFFFF0A0, std::clamp(inside / 7, 0.f, 1.f)), std::min(inside, 14 - y));
        }
        Color PaintDrop(float x, float y)
        {
            // At y = 2 the slopes are 8.25 from the axis and the circle about 8.4, so the join
            // hardly shows.
            return Solid(0xFF70D890, y < 2 ? (y + 13) * 0.55f - std::abs(x) : 8.5f - std::hypot(x, y - 3));
        }
        Color PaintStar(float x, float y)
        {
            // Angle 0 points up, which puts a tip there; the radius swings between 12.5 and 4.5.
            const float far = std::hypot(x, y), turn = std::atan2(x, -y);
            return Solid(kGold, 8.5f + 4 * std::cos(5 * turn) - far);
        }

        using Sign = Color (*)(float x, float y);
        void PaintIcon(Image& picture, Rect cell, Sign sign, bool lit)
        {
            DrawBox(picture, cell,
                { 5, lit ? 0xFF8A3A28 : 0xFF3A4354, lit ? 0xFF401410 : 0xFF262C38, lit ? kGold : kBrass, 1.5f,
                    Fade(0xFFFFFFFF, 0.2f) });
            const float x0 = float(cell.Width()) / 2, y0 = float(cell.Height()) / 2;
            Draw(picture, cell, [&](float x, float y) { return Fade(sign(x - x0, y - y0), lit ? 1.f : 0.8f); });
        }

        // Where the program looks for them: two looks side by side.
        bool SaveEventIcons()
        {
            constexpr struct
            {
                Sign sign;
                Point corner;
            } kIcons[] = { { PaintShield, { 80, 80 } }, { PaintFlame, { 240, 80 } }, { PaintSkull, { 400, 80 } },
                { PaintDrop, { 80, 120 } }, { PaintCrown, { 240, 120 } }, { PaintStar, { 400, 120 } } };
            constexpr int32_t kCell = 40;
            Image picture(480, 480);
            for (const auto& [sign, at] : kIcons)
                for (int32_t lit = 0; lit < 2; lit++)
                {
                    // The corner is that of the unlit look; the shield's lit one starts at 120.
                    const int32_t left = at.x + lit * kCell;
                    PaintIcon(picture, { left, at.y, left + kCell, at.y + kCell }, sign, lit != 0);
                }
            return SaveTga(u"NGImg/SkillIcon8_40X40_00_000.tga", picture);
        }

        bool WriteBossPictures()
        {
            platform::MakeFolders(u"NGImg");
            platform::MakeFolders(u"DUI\\Demo");
            constexpr Color kFaces[][2] = { { 0xFFFF7860, 0xFFB02818 }, { 0xFFFFB050, 0xFFB06010 },
                { 0xFFF0E060, 0xFFA08818 }, { 0xFF80D860, 0xFF308828 }, { 0xFF50D0B0, 0xFF188068 },
                { 0xFF60B8F0, 0xFF1C68A8 }, { 0xFF7888F0, 0xFF3040A0 }, { 0xFFB078E8, 0xFF603098 },
                { 0xFFE878C0, 0xFF982870 }, { 0xFFD0D4E0, 0xFF707888 }, { 0xFF6A4038, 0xFF48241E },
                { 0xFF7A6430, 0xFF54421A } };
            Image bars(kBossBarsArt.width, kBossBarsArt.height), boss(kBossArt.width, kBossArt.height);
            // A colour pair's place in the list fixes its row: the twelfth fills 176 to 192.
            for (int32_t row = 0; const auto& [top, bottom] : kFaces)
            {
                DrawBox(bars, { 0, row * 16, 320, row * 16 + 16 }, { 0, top, bottom });
                row++;
            }
            PaintIcon(boss, { 0, 0, 44, 44 }, PaintCrown, true);
            // The first save to fail skips the rest and makes the result false.
            return SaveTga(kBossBarsArt.file, bars) && SaveTga(kBossArt.file, boss) && SaveEventIcons();
        }
        DEMO_PART(BossPictures, WriteBossPictures);
    }
}
