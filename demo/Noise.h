// Noise for pictures and landscapes: smooth, from -1 to 1, the same at each run.
#pragma once

#include <cmath>
#include <cstdint>

namespace demo
{
    // Odd factors spread the three inputs, and the shifts bring high bits down into the low ones
    // that are kept. It keeps 24 bits because a float holds such a number exactly; so both ends
    // can come.
    inline float Hash(int32_t x, int32_t y, uint32_t seed) // 0 … 1
    {
        uint32_t h = uint32_t(x) * 0x8DA6B343u ^ uint32_t(y) * 0xD8163841u ^ seed * 0xCB1AB31Fu;
        h = (h ^ h >> 15) * 0x2C1B3C6Du;
        h = (h ^ h >> 12) * 0x297A2D39u;
        return float((h ^ h >> 15) & 0xFFFFFF) / float(0xFFFFFF);
    }

    // Its slope is 0 at 0 and at 1, so neighbouring cells of Noise meet without a crease.
    inline float Smooth(float t) { return t * t * (3 - 2 * t); }

    inline float SmoothStep(float from, float to, float value)
    {
        // The two ends must differ, but from may be the larger one for a falling edge:
        // SmoothStep(10, 0, 5) is 0.5.
        const float t = (value - from) / (to - from);
        return t <= 0 ? 0 : t >= 1 ? 1 : Smooth(t);
    }

    // With a period, the lattice repeats after so many steps.
    inline float Noise(float x, float y, uint32_t seed, int32_t period = 0)
    {
        // Rounds down for negative places too: -0.25 lies in cell -1, at 0.75 of its width.
        const float floorX = std::floor(x), floorY = std::floor(y);
        const auto at = [&](int32_t dx, int32_t dy)
        {
            int32_t column = int32_t(floorX) + dx, row = int32_t(floorY) + dy;
            if (period > 0)
            {
                // The remainder keeps the sign in C++; with period 8, column -1 becomes 7.
                column = (column % period + period) % period;
                row = (row % period + period) % period;
            }
            return Hash(column, row, seed);
        };
        const float u = Smooth(x - floorX), v = Smooth(y - floorY);
        const float top = std::lerp(at(0, 0), at(1, 0), u), bottom = std::lerp(at(0, 1), at(1, 1), u);
        return std::lerp(top, bottom, v) * 2 - 1;
    }

    // Several octaves, each twice as fine and half as strong.
    inline float Fractal(float x, float y, uint32_t seed, int32_t octaves, int32_t period = 0)
    {
        float sum = 0, strength = 0.5f;
        // The period doubles with the coordinates, so finer octaves close at the same place; 0
        // stays 0. Strengths of 1/2, 1/4 and so on add up to less than 1, which keeps the sum
        // between -1 and 1.
        for (int32_t i = 0; i < octaves; i++, strength /= 2, x *= 2, y *= 2, period *= 2)
            sum += strength * Noise(x, y, seed + uint32_t(i), period);
        return sum;
    }
}
