/*
 * Hands the village's ground functions, its tint and its area numbers to the map writer as one
 * Land, which GetVillageLand returns by reference and which lives as long as the program.
 */
#include "demo/world/VillageMap.h"

#include "demo/Noise.h"
#include "demo/world/VillageGround.h"

#include <cmath>

namespace demo
{
    // Large patches of warmer and darker ground.
    static NiColorA GroundTint(float x, float y)
    {
        // Alpha is the strength of the tint; patch is negative in the darker case, hence the
        // minus.
        const float patch = Fractal(x / 31, y / 31, 81, 3);
        const float wet = 1 - SmoothStep(0, 3, DistanceToRiver(x, y));
        if (wet > 0)
            return NiColorA(0.20f, 0.22f, 0.16f, 0.45f * wet);
        return patch > 0 ? NiColorA(0.78f, 0.72f, 0.36f, 0.30f * patch) : NiColorA(0.10f, 0.22f, 0.12f, -0.45f * patch);
    }

    static uint16_t GroundArea(float x, float y, Cover cover)
    {
        // The village's number goes first, so it also covers the river within 56.
        if (std::hypot(x, y) < 56)
            return 1;
        if (DistanceToRiver(x, y) < 9)
            return 3;
        return cover == Cover::Forest ? 2 : 0;
    }

    const Land& GetVillageLand()
    {
        static constexpr Land land{ kVillageMap, kVillageBlocks, GroundHeight, GroundCover, GroundTint, GroundArea,
            kWaterLevel, BridgeHeight };
        return land;
    }
}
