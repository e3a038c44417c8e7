// Where penalties are shot: a mown green between trees, with a goal on its southern side.
#include "demo/models/Pitch.h"

#include "demo/DemoPart.h"
#include "demo/Noise.h"
#include "demo/world/Planter.h"

#include <algorithm>
#include <cmath>

namespace demo
{
    namespace
    {
        constexpr float kMown = 17; // half of the green's width
        float East(float x) { return x - pitch::kMiddleX; }
        float North(float y) { return y - pitch::kMiddleY; }

        float Height(float x, float y)
        {
            // Up to 24 from the middle the ground is level at 5.6. Beyond that it climbs 0.05 for
            // each unit, over 30 units at most, and the noise grows in over the first 12, so no
            // step shows at the rim: 36 away the ground lies at 6.2 plus the noise.
            const float out = std::clamp(std::hypot(East(x), North(y)) - 24, 0.f, 30.f);
            return 5.6f + 0.05f * out + 1.4f * Fractal(x / 14, y / 14, 911, 3) * std::min(out / 12, 1.f);
        }
        bool IsMown(float x, float y) { return std::abs(East(x)) < kMown && North(y) > 1 && North(y) < 34; }
        Cover GreenCover(float x, float y)
        {
            // The mown part is asked first, since its far corners lie outside the circle of 34: 16
            // east and 33 north is 36.7 away, and still grass.
            return IsMown(x, y) ? Cover::Grass : std::hypot(East(x), North(y)) < 34 ? Cover::Meadow : Cover::Forest;
        }
        NiColorA Stripes(float x, float y)
        {
            // Odd stripes are light. Below zero the remainder is -1, which counts as true too, so
            // the stripes alternate across zero.
            const bool isLight = int32_t(std::floor(y / 3.2f)) % 2;
            return IsMown(x, y) ? NiColorA(isLight ? 0.42f : 0.16f, isLight ? 0.6f : 0.34f, 0.18f, 0.35f)
                                : NiColorA(0, 0, 0, 0);
        }
        uint16_t Area(float, float, Cover) { return 0; }
        constexpr Land kGreen{ "nmap\\pitch\\pitch", 8, Height, GreenCover, Stripes, Area, -100 };

        bool WritePitch()
        {
            Planter planter(kGreen);
            const auto put = [&](Thing thing, float east, float north, float turn, float scale = 1)
            { planter.Put(thing, pitch::kMiddleX + east, pitch::kMiddleY + north, turn, scale); };
            put(kGoal, 0, pitch::kGoalLine, 0);
            put(kPitchLines, 0, 0, 0);
            for (const float player : { pitch::kShooterFrom, pitch::kKeeperFrom })
                put(kCrate, 4, player, player); // their things
            // A piece is 1.6 wide, twice its half width in the planter's table, so the fence has
            // no gaps.
            for (float x = -16; x <= 16; x += 1.6f)
                put(kFence, x, -4, 0);
            for (const float side : { -1.f, 1.f })
            {
                put(kBench, side * 13, 16, side * 1.57f);
                put(kBunting, side * 9, -3.6f, 0);
            }
            for (int32_t tree = 0; tree < 420; tree++)
            {
                // One number picks the kind and sets turn and size: 0.6 gives a birch, turned by
                // 24 and 1.04 times as large.
                const float x = (Hash(tree, 1, 913) - 0.5f) * 98, y = (Hash(tree, 2, 913) - 0.5f) * 98,
                            kind = Hash(tree, 3, 913);
                const bool isInView = std::abs(x) < 9 && y < 0; // of the keeper, from behind him
                // The trees come last, because IsFree knows only what has been put before: so they
                // keep off the fence, the benches and each other.
                if (std::hypot(x, y - 8) < 22 || isInView ||
                    !planter.IsFree(pitch::kMiddleX + x, pitch::kMiddleY + y, 2.6f))
                    continue;
                put(kind < 0.5f ? kOak : kind < 0.8f ? kBirch : kBush, x, y, kind * 40, 0.8f + 0.4f * kind);
            }
            return planter.Save();
        }
        DEMO_PART(Pitch, WritePitch);
    }
}
