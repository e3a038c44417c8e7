/*
 * Describes the land as functions of x and y, so that height, slope and cover can be asked for at
 * any point without a stored grid. Ways and river are smoothed into curves once, on first use, and
 * the distances to them steer nearly everything else. GroundHeight begins with the wild hills,
 * levels the ways and the square, and then lets the banks down to the water; each step blends over
 * the result of the one before, so their order counts. GroundNormal is taken from GroundHeight,
 * and GroundCover from both and the distances, so moving a point of a curve changes them together.
 */
#include "demo/world/VillageGround.h"

#include "demo/Noise.h"

#include <algorithm>
#include <cfloat>
#include <vector>

namespace demo
{
    namespace
    {
        // x to the east, y to the north, in world units.
        constexpr NiPoint2 kRiver[] = { { 96, 230 }, { 84, 170 }, { 92, 125 }, { 70, 88 }, { 58, 52 }, { 62, 18 },
            { 52, -18 }, { 28, -48 }, { 4, -72 }, { -22, -92 } };
        constexpr NiPoint2 kLake{ -46, -112 };
        constexpr float kLakeRadius = 36, kRiverHalf = 4.5f;

        constexpr NiPoint2 kMainStreet[] = { { -215, 34 }, { -160, 26 }, { -120, 36 }, { -82, 24 }, { -44, 12 },
            { -14, 4 }, { 16, 2 }, { 40, 6 }, { 61, 5 }, { 84, 2 }, { 120, -14 }, { 160, -6 }, { 215, -18 } };
        constexpr NiPoint2 kNorthWay[] = { { -4, 8 }, { -12, 34 }, { -6, 62 }, { -22, 96 }, { -14, 134 }, { -34, 168 },
            { -30, 215 } };
        constexpr NiPoint2 kLakeWay[] = { { -4, -4 }, { -14, -30 }, { -32, -52 }, { -34, -74 } };
        constexpr NiPoint2 kMillWay[] = { { 84, 2 }, { 100, 26 }, { 122, 44 }, { 126, 64 } };
        constexpr NiPoint2 kFarmWay[] = { { -44, 12 }, { -62, -10 }, { -88, -22 }, { -112, -24 } };
        constexpr Way kWays[] = { { kMainStreet, 2.4f }, { kNorthWay, 1.8f }, { kLakeWay, 1.5f }, { kMillWay, 1.5f },
            { kFarmWay, 1.5f } };

        constexpr NiPoint2 kHill{ 128, 76 }; // the windmill's
        constexpr NiPoint2 kFieldMiddle{ -100, -44 };

        // Round corners: a curve through the points, in short straight steps.
        using Curve = std::vector<NiPoint2>;
        // A Catmull-Rom curve: it passes through each given point, with eight straight steps
        // between neighbours, so the ten points of the river become 73. At the ends the outermost
        // point stands in for the missing neighbour. There must be at least one point.
        Curve MakeCurve(std::span<const NiPoint2> points)
        {
            constexpr int32_t kSteps = 8;
            const auto at = [&](size_t index) { return points[std::min(index, points.size() - 1)]; };
            Curve curve{ points[0] };
            for (size_t i = 0; i + 1 < points.size(); i++)
                for (int32_t step = 1; step <= kSteps; step++)
                {
                    const NiPoint2 a = at(i == 0 ? 0 : i - 1), b = at(i), c = at(i + 1), d = at(i + 2);
                    const float t = float(step) / kSteps;
                    const NiPoint2 bent = (a * 2 - b * 5 + c * 4 - d) * t + (b * 3 - a - c * 3 + d) * (t * t);
                    curve.push_back((b * 2 + (c - a + bent) * t) * 0.5f);
                }
            return curve;
        }

        // Drops the place onto each straight step, holds the foot between its ends, and keeps the
        // smallest squared distance, so one root at the end is enough. For a step from (0, 0) to
        // (10, 0) and the place (13, 4) the share 1.3 becomes 1 and the distance 5. Two equal
        // points in a row would divide by zero.
        float DistanceToCurve(const Curve& curve, NiPoint2 place)
        {
            float nearest = FLT_MAX;
            for (size_t i = 1; i < curve.size(); i++)
            {
                const NiPoint2 way = curve[i] - curve[i - 1], offset = place - curve[i - 1];
                const float length = way.x * way.x + way.y * way.y;
                const float share = std::clamp((offset.x * way.x + offset.y * way.y) / length, 0.f, 1.f);
                const NiPoint2 rest = offset - way * share;
                nearest = std::min(nearest, rest.x * rest.x + rest.y * rest.y);
            }
            return std::sqrt(nearest);
        }

        // The king's mound, cut open to its gate in the south.
        float Barrow(float x, float y)
        {
            const float dx = x - kBarrow.x, dy = y - kBarrow.y;
            // 6 high in the middle and about 2.2 at 8.5 from it.
            const float mound = 6 * std::exp(-std::pow(std::hypot(dx, dy) / 8.5f, 2.f));
            // The cut is complete within 2 of the middle line and more than 7.5 south of the
            // middle, and fades out towards 4.5 on both counts; WriteVillage sets the gate at 6.8
            // south.
            const float cut = (1 - SmoothStep(2, 4.5f, std::abs(dx))) * (1 - SmoothStep(-7.5f, -4.5f, dy));
            return mound * (1 - cut);
        }

        float WildHeight(float x, float y)
        {
            const float fromVillage = std::hypot(x, y - 2);
            // The hills begin 28 from the square and have their full height from 110, which leaves
            // the village itself nearly level.
            const float hills = Fractal(x / 70, y / 70, 1, 4) * 9 * SmoothStep(28, 110, fromVillage);
            // The rim of the valley; its foot wanders.
            const float edge =
                std::pow(std::pow(x, 4.f) + std::pow(y, 4.f), 0.25f) + Fractal(x / 55, y / 55, 9, 3) * 26;
            // The fourth powers in edge measure in a rounded square, so the rim follows the map's
            // sides: (200, 0) counts as 200 and (200, 200) as 238, not 283.
            const float rim = SmoothStep(128, 205, edge) * (30 + 12 * Noise(x / 34, y / 34, 21));
            const float hill = 11 * std::exp(-std::pow(std::hypot(x - kHill.x, y - kHill.y) / 34, 2.f));
            const float slope = 0.5f * SmoothStep(20, 90, fromVillage) * Fractal(x / 13, y / 13, 5, 3);
            return 2.6f + hills * 0.75f + rim + hill + slope + 1.2f * SmoothStep(20, 70, -x) + Barrow(x, y);
        }
    }

    std::span<const Way> GetWays() { return kWays; }

    // Measures to the way's edge, since the width is taken off the distance to the middle line: 5
    // from the middle of the main street gives 2.6, and on the street it is 0. The curves keep the
    // order of kWays, because one index serves both.
    float DistanceToWay(float x, float y)
    {
        static const std::vector<Curve> curves = []
        {
            std::vector<Curve> made;
            for (const Way& way : kWays)
                made.push_back(MakeCurve(way.points));
            return made;
        }();
        float nearest = FLT_MAX;
        for (size_t i = 0; i < curves.size(); i++)
            nearest = std::min(nearest, DistanceToCurve(curves[i], { x, y }) - kWays[i].width);
        return std::max(nearest, 0.f);
    }

    float DistanceToRiver(float x, float y)
    {
        const float wobble = 1.6f * Noise(x / 9, y / 9, 31);
        static const Curve curve = MakeCurve(kRiver);
        const float river = DistanceToCurve(curve, { x, y }) - kRiverHalf;
        // Scaling x by 0.78 stretches the lake to about 46 from east to west against 36 from north
        // to south.
        const float lake =
            std::hypot((x - kLake.x) * 0.78f, y - kLake.y) - kLakeRadius + 11 * Noise(x / 27, y / 27, 33);
        return std::min(river, lake) + wobble;
    }

    float GroundHeight(float x, float y)
    {
        float height = WildHeight(x, y);

        // Ways are even: they follow the land's large forms only.
        const float way = DistanceToWay(x, y);
        if (way < 7)
        {
            // Four wild heights 6 units off average the small bumps away. The blend reaches the
            // untouched height at 7, where the test above ends, so no step shows.
            const float smooth =
                (WildHeight(x + 6, y) + WildHeight(x - 6, y) + WildHeight(x, y + 6) + WildHeight(x, y - 6)) / 4;
            height = std::lerp(smooth - 0.12f, height, SmoothStep(0.3f, 7, way));
        }
        const float square = std::hypot(x - kSquare.x, y - kSquare.y);
        // Level at 2.55 up to 15 from the middle, then blended into the land until 37.
        height = std::lerp(2.55f, height, SmoothStep(kSquareRadius + 4, kSquareRadius + 26, square));

        // Banks fall to the water; where the street meets the river, stones make a ford.
        const float water = DistanceToRiver(x, y);
        // The higher the land, the farther back its bank begins: a height of 10 starts to fall 9
        // from the water, and low land still gets 2.
        const float bank = std::max(2.f, std::min(height * 0.9f, 22.f));
        const float bed = kWaterLevel - 0.3f - 1.9f * SmoothStep(0, 5, -water);
        if (water < bank)
            height = std::lerp(bed, height, SmoothStep(-1.5f, bank, water));
        if (std::abs(x - 61) < 24 && way < 3 && water < 9)
        {
            const float ford = kWaterLevel - 0.14f;
            // Raises the bed to 0.14 below the water but does not lower what is higher.
            height = std::lerp(std::max(height, ford), height, SmoothStep(0.5f, 3, way));
        }
        return height;
    }

    std::optional<float> BridgeHeight(float x, float y)
    {
        using namespace bridge;
        constexpr float kRail = 0.8f, kExact = 0.01f;
        if (x < kWest - kExact || x > kEast + kExact || y < kSouth - kRail - kExact || y > kNorth + kRail + kExact)
            return std::nullopt;
        const auto steps = [](float foot, float share) { return std::lerp(foot, kDeck, std::clamp(share, 0.f, 1.f)); };
        // Each side rises from its foot to the deck, and the lower one holds: at x = 50 the west
        // gives 2.92, the east is clamped to 3.6, so one stands at 2.92.
        return std::min(
            steps(kWestFoot, (x - kWest) / (kDeckWest - kWest)), steps(kEastFoot, (kEast - x) / (kEast - kDeckEast)));
    }

    NiPoint3 GroundNormal(float x, float y)
    {
        constexpr float kStep = 0.8f;
        // Heights are compared 0.8 to either side. Level ground gives (0, 0, 1), and z is the
        // cosine of the slope.
        return NiPoint3{ GroundHeight(x - kStep, y) - GroundHeight(x + kStep, y),
            GroundHeight(x, y - kStep) - GroundHeight(x, y + kStep), 2 * kStep }
            .Unit();
    }

    Cover GroundCover(float x, float y)
    {
        const float water = DistanceToRiver(x, y) + 0.8f * Noise(x / 3, y / 3, 41);
        const float height = GroundHeight(x, y), steepness = GroundNormal(x, y).z;
        // The first test that fits decides, so paving goes before sand, sand before the ways, and
        // steep rock before field and wood.
        if (std::hypot(x - kSquare.x, y - kSquare.y) < kSquareRadius + 0.8f * Noise(x / 4, y / 4, 43))
            return Cover::Cobble;
        if (water < 1.2f || height < kWaterLevel + 0.25f)
            return Cover::Sand;
        if (DistanceToWay(x, y) < 0.25f)
            return Cover::Dirt;
        if (steepness < 0.80f + 0.03f * Noise(x / 5, y / 5, 45))
            return Cover::Rock;
        const NiPoint2 field = NiPoint2{ x, y } - kFieldMiddle;
        // The last condition leaves a strip 2.4 wide free through the field.
        if (std::abs(field.x) < 20 && std::abs(field.y) < 12 && std::abs(field.x + 2) > 1.2f)
            return Cover::Field;
        // Towards the rim up to 0.5 is added, so the woods close up there.
        const float wood = Fractal(x / 48, y / 48, 51, 3) + SmoothStep(90, 190, std::hypot(x, y)) * 0.5f;
        if (wood > 0.28f && std::hypot(x, y) > 48)
            return Cover::Forest;
        return Fractal(x / 17, y / 17, 53, 2) > 0.16f ? Cover::Meadow : Cover::Grass;
    }
}
