// The hall below the stones, where the strongest train: one model is the whole map, with its own floor, walls, lamps,
// molten stone, falling water and sky. Fights take place there, and a battlefield. World units, from the model's own
// middle; the map's cells begin at another distance on each side of it.
#pragma once

#include "core/Geometry.h"

#include <algorithm>
#include <cmath>
#include <cstdint>

namespace demo::hall
{
    inline constexpr const char* kPath = "nmap\\emberhall\\emberhall";

    inline constexpr float kWest = -40, kEast = 40, kSouth = -52.8f, kNorth = 38.4f; // its walls
    inline constexpr float kDais = 14.4f, kMoat = 19.2f, kBridge = 3.2f;             // half their widths
    inline constexpr float kFloor = 4.8f, kTop = 5.6f, kEmbers = 3.4f, kWater = 4.5f, kRoof = 13;
    inline constexpr float kBasinWidth = 6.4f, kBasinSouth = 32; // the water falls from the north wall
    inline constexpr float kStep = 1.6f;                         // of the pieces of its floor, each a cell of the map

    inline constexpr int32_t kBlocks = 2;                                  // a side
    inline constexpr float kLeft = -46.4f, kUpper = 43.2f, kSide = 101.6f; // of the ground that its cells cover

    inline bool IsMoat(float x, float y)
    {
        const float far = std::max(std::abs(x), std::abs(y)), near = std::min(std::abs(x), std::abs(y));
        return far > kDais && far < kMoat && near > kBridge;
    }
    inline bool IsBasin(float x, float y) { return std::abs(x) < kBasinWidth && y > kBasinSouth; }
    inline bool IsInside(float x, float y) { return x > kWest && x < kEast && y > kSouth && y < kNorth; }

    // Four bridges lead down from the dais.
    inline float FloorHeight(float x, float y)
    {
        const float down = (std::max(std::abs(x), std::abs(y)) - kDais) / (kMoat - kDais);
        return std::lerp(kTop, kFloor, std::clamp(down, 0.f, 1.f));
    }

    struct Place
    {
        float x, y;
    };
    inline constexpr Place kPillars[] = { { -26, -44 }, { 26, -44 }, { -26, -24 }, { 26, -24 }, { -26, 24 }, { 26, 24 },
        { -14, 34 }, { 14, 34 } };
    inline constexpr Place kLamps[] = { { -13, -13 }, { 13, -13 }, { -13, 13 }, { 13, 13 }, { -10, -46 }, { 10, -46 },
        { -34, 2 }, { 34, 2 } };
    inline constexpr float kPillarRadius = 1.1f, kLampRadius = 0.35f;

    bool IsFree(float x, float y);        // to walk on
    Color GroundColour(float x, float y); // as maps show it
}
