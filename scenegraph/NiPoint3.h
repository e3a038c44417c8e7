// Points, directions and texture coordinates of the scene engine.
#pragma once

#include <cmath>

struct NiPoint2
{
    float x = 0, y = 0;

    NiPoint2 operator+(const NiPoint2& other) const { return { x + other.x, y + other.y }; }
    NiPoint2 operator-(const NiPoint2& other) const { return { x - other.x, y - other.y }; }
    NiPoint2 operator*(float factor) const { return { x * factor, y * factor }; }
    float Length() const { return std::sqrt(x * x + y * y); }
    bool operator==(const NiPoint2&) const = default;
};

struct NiPoint3
{
    float x = 0, y = 0, z = 0;

    // Counts on x, y and z lying in this order; axis must be 0, 1 or 2.
    float& operator[](int axis) { return (&x)[axis]; }
    float operator[](int axis) const { return (&x)[axis]; }

    NiPoint3 operator-() const { return { -x, -y, -z }; }
    NiPoint3 operator+(const NiPoint3& other) const { return { x + other.x, y + other.y, z + other.z }; }
    NiPoint3 operator-(const NiPoint3& other) const { return { x - other.x, y - other.y, z - other.z }; }
    NiPoint3 operator*(float factor) const { return { x * factor, y * factor, z * factor }; }
    // Divides once and multiplies three times; the divisor must not be zero.
    NiPoint3 operator/(float divisor) const { return *this * (1 / divisor); }
    NiPoint3& operator+=(const NiPoint3& other) { return *this = *this + other; }
    NiPoint3& operator-=(const NiPoint3& other) { return *this = *this - other; }
    NiPoint3& operator*=(float factor) { return *this = *this * factor; }
    // Compares exactly, without tolerance, so it suits tests against a plain zero point better
    // than computed positions.
    bool operator==(const NiPoint3&) const = default;

    float Dot(const NiPoint3& other) const { return x * other.x + y * other.y + z * other.z; }
    // Perpendicular to both, with x cross y giving z. Swapping the operands flips the sign, and
    // parallel operands give zero.
    NiPoint3 Cross(const NiPoint3& other) const
    {
        return { y * other.z - z * other.y, z * other.x - x * other.z, x * other.y - y * other.x };
    }
    // Enough for comparing lengths, and spares the square root.
    float SqrLength() const { return Dot(*this); }
    float Length() const { return std::sqrt(SqrLength()); }

    // A point too short to have a direction becomes zero; answers the old length.
    float Unitize()
    {
        // Kept before the point changes, since the caller gets the old length: (3, 0, 4) becomes
        // about (0.6, 0, 0.8) and answers 5.
        const float length = Length();
        *this = length > 1e-6f ? *this / length : NiPoint3();
        return length;
    }
    // Works on a copy; too short a point gives zero here as well, which callers can test for.
    NiPoint3 Unit() const
    {
        NiPoint3 unit = *this;
        unit.Unitize();
        return unit;
    }
};

inline NiPoint3 operator*(float factor, const NiPoint3& point) { return point * factor; }
inline NiPoint3 Lerp(const NiPoint3& from, const NiPoint3& to, float share) { return from + (to - from) * share; }
