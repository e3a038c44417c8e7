// The land round the demo village: a valley between hills, with a river that runs into a lake, and paths.
#pragma once

#include "scenegraph/NiPoint3.h"

#include <cstdint>
#include <optional>
#include <span>

namespace demo
{
    inline constexpr int32_t kVillageBlocks = 8, kVillageCells = 32; // a side
    inline constexpr float kVillageHalf = kVillageBlocks * kVillageCells * 1.6f / 2;
    inline constexpr float kWaterLevel = 0;

    // What covers the ground, from the lowest layer to the highest: the later one grows over the earlier.
    enum class Cover : uint8_t
    {
        Sand,
        Dirt,
        Grass,
        Meadow,
        Forest,
        Rock,
        Cobble,
        Field,
        Earth, // below ground
        Flagstone,
        Count,
    };

    float GroundHeight(float x, float y);
    NiPoint3 GroundNormal(float x, float y);
    Cover GroundCover(float x, float y);
    std::optional<float> BridgeHeight(float x, float y); // of what one walks on, steps and deck; none beside it
    float DistanceToWay(float x, float y);               // to the middle of the nearest path
    float DistanceToRiver(float x, float y);             // or lake; below 0 in it

    struct Way
    {
        std::span<const NiPoint2> points;
        float width;
    };
    std::span<const Way> GetWays();

    inline constexpr NiPoint2 kSquare{ 0, 2 }; // the middle of the village
    inline constexpr float kSquareRadius = 11;
    inline constexpr NiPoint2 kBarrow{ -26, 74 }; // an old grave's mound

    // The bridge on which the street crosses the river: steps lead up to it on both sides.
    namespace bridge
    {
        inline constexpr float kWest = 48, kEast = 72.8f, kDeckWest = 52, kDeckEast = 67.2f; // steps, deck, steps
        inline constexpr float kSouth = 2.4f, kNorth = 7.2f;                                 // between its rails
        inline constexpr float kWestFoot = 2.24f, kEastFoot = 1.2f, kDeck = 3.6f;            // heights
    }
}
