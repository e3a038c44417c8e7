// Millbrook: a row of houses along a brook, between its two mills.
#include "demo/DemoPart.h"
#include "demo/Noise.h"
#include "demo/world/MapWays.h"
#include "demo/world/Planter.h"
#include "engine/scene/MapCellRecord.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace demo
{
    namespace
    {
        // x to the east, y to the north, in world units from the middle.
        constexpr float kPi = std::numbers::pi_v<float>;
        // Half widths, which the distance functions below subtract, so that their result is 0 at
        // the edge of the water or the way.
        constexpr float kBrookHalf = 2.2f, kStreetHalf = 1.7f;
        constexpr NiPoint2 kPond{ 27, 13 }, kGreen{ -3, -12 };
        constexpr float kPondRadius = 8, kGreenRadius = 9;

        // The middle line of the brook as y for a given x. Two waves swing round 8, so it stays
        // between -0.5 and 16.5.
        float BrookY(float x) { return 8 + 6 * std::sin(x / 24) + 2.5f * std::sin(x / 9.5f); }
        // Follows the bends of the brook at 0.8 of their size, further south: at x = 0 the brook
        // lies at 8 and the street at -7.1.
        float StreetY(float x) { return BrookY(x) * 0.8f - 13.5f; }
        // This way runs north and south, so it gives x for y, and it crosses both the street and
        // the brook.
        float FordX(float y) { return -4 + 5 * std::sin(y / 27); }

        float ToBrook(float x, float y) // below 0 in the water
        {
            // The factor turns the distance along y into the shorter one across a slanting brook.
            // Where the brook is steepest its slope is about 0.51, which asks for 0.89.
            const float brook = std::abs(y - BrookY(x)) * 0.9f - kBrookHalf;
            const float pond = std::hypot(x - kPond.x, y - kPond.y) - kPondRadius;
            // The smaller distance wins, which joins brook and pond into one water. The noise
            // makes the bank uneven.
            return std::min(brook, pond) + 0.5f * Noise(x / 4, y / 4, 811);
        }
        // 0 anywhere on the way and growing from its edge. Unlike ToBrook it does not go below 0,
        // so it cannot tell how far inside a point lies.
        float ToFordWay(float x, float y) { return std::max(std::abs(x - FordX(y)) * 0.95f - kStreetHalf, 0.f); }
        float ToWay(float x, float y)
        {
            return std::min(std::max(std::abs(y - StreetY(x)) * 0.95f - kStreetHalf, 0.f), ToFordWay(x, y));
        }

        float Height(float x, float y)
        {
            const float far = std::hypot(x, y);
            // The hills are faded out near the middle and reach full size 90 units away, which
            // keeps the village on nearly level ground.
            const float hills = Fractal(x / 48, y / 48, 801, 4) * 10 * SmoothStep(34, 90, far);
            // The larger of the two distances makes a square, so the rim rises along the edges of
            // the map; the noise bends its foot.
            const float rim =
                SmoothStep(84, 126, std::max(std::abs(x), std::abs(y)) + Fractal(x / 40, y / 40, 805, 3) * 20);
            const float land = 2.5f + 0.35f * Fractal(x / 12, y / 12, 807, 3) + hills * 0.7f + rim * 20;
            const float water = ToBrook(x, y);
            // The bed lies 0.3 under the water level at the bank and 1.4 under it from 2.5 units
            // inside.
            const float bed = kWaterLevel - 0.3f - 1.1f * SmoothStep(0, 2.5f, -water);
            // The blend starts 0.8 inside the water and ends 4.5 outside it, so that the bank
            // slopes. Land that dips under 1.6 is lifted to it first.
            const float height = std::lerp(bed, std::max(land, 1.6f), SmoothStep(-0.8f, 4.5f, water));
            // Flat stones lead over the brook.
            return ToFordWay(x, y) < 0.3f && water < 3 ? std::max(height, kWaterLevel - 0.12f) : height;
        }

        // The first test that fits wins, so their order is a rank: where the ford way meets the
        // water, sand beats dirt.
        Cover Ground(float x, float y)
        {
            if (std::hypot(x - kGreen.x, y - kGreen.y) < 4.2f + 0.5f * Noise(x / 2, y / 2, 813))
                return Cover::Cobble;
            if (ToBrook(x, y) < 0.9f)
                return Cover::Sand;
            if (ToWay(x, y) < 0.2f)
                return Cover::Dirt;
            // Two fields of 16 by 22 units, with a strip of 2 units between them that falls
            // through to the tests below.
            if (std::abs(x + 44) < 17 && std::abs(y + 36) < 11 && std::abs(x + 44) > 1)
                return Cover::Field;
            // Far out the wood closes up: from 115 units on, 0.55 is added, so only noise of -0.25
            // or less leaves a gap.
            const float wood = Fractal(x / 40, y / 40, 815, 3) + SmoothStep(60, 115, std::hypot(x, y)) * 0.55f;
            if (wood > 0.3f)
                return Cover::Forest;
            return Fractal(x / 15, y / 15, 817, 2) > 0.1f ? Cover::Meadow : Cover::Grass;
        }

        NiColorA Tint(float x, float y)
        {
            // The sign picks the colour and the size its strength: 0.5 gives the warm one an alpha
            // of 0.17, -0.5 the dark one 0.2. Both fade to 0 where the sign changes, so no seam
            // shows.
            const float patch = Fractal(x / 27, y / 27, 819, 3);
            return patch > 0 ? NiColorA(0.84f, 0.66f, 0.30f, 0.34f * patch)
                             : NiColorA(0.10f, 0.24f, 0.16f, -0.4f * patch);
        }
        uint16_t Area(float x, float y, Cover) { return std::hypot(x, y) < 50 ? 4 : 0; }

        constexpr Land kMillbrookLand{ "nmap\\millbrook\\millbrook", kMillbrookBlocks, Height, Ground, Tint, Area,
            kWaterLevel };

        // Fronts look to the street.
        void BuildHouses(Planter& planter)
        {
            // Counts the steps along x, not the houses built, and feeds the hashes. A plot that is
            // skipped therefore leaves the later ones as they were.
            int32_t house = 0;
            for (float x = -62; x < 66; x += 10.5f, house++)
                for (const float side : { -1.f, 1.f })
                {
                    // The two rows are shifted by 6 units against each other, so that houses do
                    // not stand in exact pairs.
                    const float at = x + 3 * side + 2 * Hash(house, int32_t(side), 821);
                    const float y = StreetY(at) + side * (6 + Hash(house, int32_t(side), 822));
                    // The green is kept clear here because its fountain, stall and lamps are put
                    // there afterwards without any test.
                    if (ToFordWay(at, y) < 4 || ToBrook(at, y) < 3.4f || !planter.IsFree(at, y, 4) ||
                        std::hypot(at - kGreen.x, y - kGreen.y) < kGreenRadius)
                        continue;
                    const float turn = (side > 0 ? 0 : kPi) + 0.2f * (Hash(house, 7, 823) - 0.5f);
                    planter.Put(Hash(house, int32_t(side), 824) > 0.75f ? kStorehouse : kCottage, at, y, turn);
                    // Minus side leads from the house back to the street, so the barrel stands
                    // before the front in both rows.
                    planter.Put(kBarrel, at + 2.5f, y - side * 3, turn);
                    if (Hash(house, 9, 825) > 0.4f)
                        planter.Put(kBench, at - 1.6f, y - side * 2.9f, turn);
                    else
                        planter.Put(kWoodpile, at + 4.2f, y, turn + kPi / 2);
                }
            planter.Put(kInn, kGreen.x + 9.5f, kGreen.y - 11, kPi - 0.4f);
            planter.Put(kFountain, kGreen.x, kGreen.y, 0);
            planter.Put(kJar, kGreen.x - 4.2f, kGreen.y + 4.4f, 0);
            planter.Put(kStall, kGreen.x - 6.4f, kGreen.y - 5, kPi / 2 + 0.4f);
            planter.Put(kCart, kGreen.x + 6, kGreen.y - 4.2f, 0.8f);
            planter.Put(kSignpost, kGreen.x + 4.8f, kGreen.y + 4.6f, 0.4f);
            for (const float side : { -1.f, 1.f })
                planter.Put(kLamp, kGreen.x + side * 5, kGreen.y + 0.5f, side * kPi / 2);
        }

        void BuildMills(Planter& planter)
        {
            // The z of each mill is its turn, not a height.
            for (const NiPoint3& mill : { NiPoint3{ 35.5f, 24, -0.5f }, { -42, 15, 0.4f } })
            {
                planter.Put(kWindmill, mill.x, mill.y, mill.z);
                planter.Put(kMillSound, mill.x, mill.y, 0);
                planter.Put(kCart, mill.x - 4, mill.y - 2.5f, mill.z + 1);
                planter.Put(kCrate, mill.x + 3, mill.y - 2.4f, 0.3f);
            }
            // This is 6.4 units from the middle of the pond, inside its radius of 8.
            planter.Put(kBoat, kPond.x - 5, kPond.y - 4, 0.9f);
            for (float x = -60; x < 70; x += 20)
                planter.Put(kBrookSound, x, BrookY(x), 0);
            for (const NiPoint2 stack : { NiPoint2{ -31, -28 }, { -29, -33 }, { -52, -22 }, { -24, -38 } })
                planter.Put(kHaystack, stack.x, stack.y, stack.x);
            // The fences run 1.2 units outside the long edges of the fields. The northern one
            // lacks two pieces, at x = -45 and -43.4, which opens the strip between the fields.
            for (float x = -61; x < -27; x += 1.6f)
                for (const float side : { -1.f, 1.f })
                    if (side < 0 || std::abs(x + 44) > 2)
                        planter.Put(kFence, x, -36 + side * 12.2f, 0);
        }

        void GrowPlants(Planter& planter)
        {
            constexpr float kStep = 4;
            // One step less than fits, so that plants moved off their grid point stay inside the
            // map.
            const auto count = int32_t(kMillbrookHalf / kStep) - 1;
            for (int32_t row = -count; row <= count; row++)
                for (int32_t column = -count; column <= count; column++)
                {
                    const float x = (float(column) + Hash(column, row, 831) - 0.5f) * kStep,
                                y = (float(row) + Hash(column, row, 832) - 0.5f) * kStep;
                    // chance decides whether something grows and kind what it is; each has its own
                    // seed, so the two do not go together.
                    const float chance = Hash(column, row, 833), kind = Hash(column, row, 834), water = ToBrook(x, y);
                    const Cover cover = Ground(x, y);
                    // Reeds stand on both sides of the waterline. Nothing else grows in such a
                    // cell, as the next test ends it for any water below 2.
                    if (water > -1 && water < 0.8f && chance < 0.6f && ToWay(x, y) > 1)
                        planter.Put(kReed, x, y, kind * 40, 0.8f + 0.5f * kind);
                    if (water < 2 || ToWay(x, y) < 1.4f || cover == Cover::Field || cover == Cover::Cobble)
                        continue;
                    const bool isWood = cover == Cover::Forest;
                    // A tree that finds no room falls through to the small plants, since its
                    // chance is below 0.6 too. With water at 20, a kind of 0.1 gives a pine, 0.4
                    // an oak and 0.7 a birch; nearer than 14 it is a birch in any case.
                    if (chance < (isWood ? 0.5f : 0.05f) && planter.IsFree(x, y, 2.2f) && ToWay(x, y) > 2.6f)
                        planter.Put(water < 14 || kind > 0.6f ? kBirch
                                    : kind < 0.15f            ? kPine
                                                              : kOak,
                            x, y, kind * 40, 0.85f + 0.4f * Hash(column, row, 835));
                    else if (chance < 0.6f && planter.IsFree(x, y, 0.3f))
                        planter.Put(isWood        ? (kind < 0.7f ? kFern : kBush)
                                    : kind < 0.5f ? kFlowerTuft
                                    : kind < 0.9f ? kGrassTuft
                                                  : kBush,
                            x, y, kind * 50, 0.8f + 0.5f * kind);
                }
        }

        // The plants come last because they ask planter.IsFree about what already stands, while
        // the mills are put without asking.
        bool WriteMillbrook()
        {
            Planter planter(kMillbrookLand);
            BuildHouses(planter);
            BuildMills(planter);
            GrowPlants(planter);
            return planter.Save();
        }
        DEMO_PART(Millbrook, WriteMillbrook);
    }
}
