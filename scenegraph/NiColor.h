// Colours of lights, materials and vertices; 1 is full brightness.
#pragma once

// Holds colours as floats and does their arithmetic channel by channel, without clamping, so sums
// may pass 1 and differences may fall below 0. NiColorA adds an alpha, which is 1 unless given and
// is added, subtracted and scaled like the other channels. The Lerp functions are built from these
// operators.
struct NiColor
{
    float r = 0, g = 0, b = 0;

    NiColor operator+(const NiColor& other) const { return { r + other.r, g + other.g, b + other.b }; }
    NiColor operator-(const NiColor& other) const { return { r - other.r, g - other.g, b - other.b }; }
    NiColor operator*(const NiColor& other) const { return { r * other.r, g * other.g, b * other.b }; }
    NiColor operator*(float factor) const { return { r * factor, g * factor, b * factor }; }
    bool operator==(const NiColor&) const = default;

    static constexpr NiColor White() { return { 1, 1, 1 }; }
    static constexpr NiColor Black() { return { 0, 0, 0 }; }
};

struct NiColorA
{
    float r = 0, g = 0, b = 0, a = 1;

    NiColorA() = default;
    constexpr NiColorA(float r, float g, float b, float a = 1) : r(r), g(g), b(b), a(a) {}
    // Not explicit, so a plain colour can be passed where one with alpha is wanted, and becomes
    // opaque.
    constexpr NiColorA(const NiColor& color, float a = 1) : r(color.r), g(color.g), b(color.b), a(a) {}

    NiColor Rgb() const { return { r, g, b }; }
    NiColorA operator+(const NiColorA& other) const { return { r + other.r, g + other.g, b + other.b, a + other.a }; }
    NiColorA operator-(const NiColorA& other) const { return { r - other.r, g - other.g, b - other.b, a - other.a }; }
    NiColorA operator*(float factor) const { return { r * factor, g * factor, b * factor, a * factor }; }
    bool operator==(const NiColorA&) const = default;
};

// The share is not clamped: from 0.2 to 0.6, a share of 0.25 gives 0.3 and a share of 2 gives 1.
inline NiColor Lerp(const NiColor& from, const NiColor& to, float share) { return from + (to - from) * share; }
inline NiColorA Lerp(const NiColorA& from, const NiColorA& to, float share) { return from + (to - from) * share; }
