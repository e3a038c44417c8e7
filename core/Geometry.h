// The small types that screen and map code hand to each other.
#pragma once

#include <cstdint>

struct Point
{
    int32_t x = 0, y = 0;
    bool operator==(const Point&) const = default;
};

struct Size
{
    int32_t width = 0, height = 0;
    bool operator==(const Size&) const = default;
};

// Right and bottom lie outside.
struct Rect
{
    int32_t left = 0, top = 0, right = 0, bottom = 0;

    int32_t Width() const { return right - left; }
    int32_t Height() const { return bottom - top; }
    bool IsEmpty() const { return right <= left || bottom <= top; }
    bool Contains(Point point) const
    {
        return point.x >= left && point.x < right && point.y >= top && point.y < bottom;
    }
    bool operator==(const Rect&) const = default;
};

// Where pictures are stretched: pixels and parts of pixels.
struct RectF
{
    float left = 0, top = 0, right = 0, bottom = 0;

    RectF() = default;
    RectF(float left, float top, float right, float bottom) : left(left), top(top), right(right), bottom(bottom) {}
    RectF(const Rect& rect) : RectF(float(rect.left), float(rect.top), float(rect.right), float(rect.bottom)) {}
    bool operator==(const RectF&) const = default;
};

using Color = uint32_t; // 0xAARRGGBB
