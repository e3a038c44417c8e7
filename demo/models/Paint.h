// Pictures from arithmetic: noise, colours and a canvas of pixels, for the demo world's textures. The same at each run.
#pragma once

#include "platform/Image.h"
#include "scenegraph/NiColor.h"
#include "scenegraph/NiPoint3.h"

#include <algorithm>
#include <cmath>
#include <functional>

namespace demo
{
    inline float Clamp01(float value) { return std::clamp(value, 0.0f, 1.0f); }
    inline float Smooth(float low, float high, float value) // 0 below low, 1 above high
    {
        const float t = Clamp01((value - low) / (high - low));
        return t * t * (3 - 2 * t);
    }

    constexpr NiColor Rgb(uint32_t color) // 0xRRGGBB
    {
        return { float(color >> 16 & 255) / 255, float(color >> 8 & 255) / 255, float(color & 255) / 255 };
    }

    float Hash(int32_t x, int32_t y, int32_t z = 0);         // 0 … 1
    float Noise(const NiPoint3& place, int32_t periodX = 0); // 0 … 1, smooth; repeats in x when there is a period
    float Fractal(NiPoint3 place, int octaves, int32_t periodX = 0); // 0 … 1, around a half

    // The nearest of scattered points, one in each cell: stones, scales, leaves.
    struct Cell
    {
        float distance;  // to its point
        float border;    // to the next cell; small at the edge
        float random;    // the cell's own number
        NiPoint2 offset; // from its point
    };
    Cell Cells(float x, float y, int32_t periodX = 0, float disorder = 0.8f);

    // Areas of a picture are given as if it were this large; tests make do with smaller ones.
    constexpr int32_t kPicture = 1024;

    using Painter = std::function<NiColorA(float u, float v)>; // u to the right, v down, 0 … 1; on several threads
    void Fill(platform::Image& picture, const Rect& area, const Painter& painter);
}
