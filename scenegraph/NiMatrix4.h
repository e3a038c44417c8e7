// View, projection and shader matrices. Row vectors: p' = p * M, so the translation stands in the last row, and A * B
// does A first. Clip space has z from 0 to w. What a graphics library wants instead is the renderer's business alone.
#pragma once

#include "scenegraph/NiTransform.h"

struct NiPoint4
{
    float x = 0, y = 0, z = 0, w = 0;
};

struct NiMatrix4
{
    float m[4][4] = { { 1, 0, 0, 0 }, { 0, 1, 0, 0 }, { 0, 0, 1, 0 }, { 0, 0, 0, 1 } };

    NiMatrix4() = default;
    explicit NiMatrix4(const NiTransform& transform);

    NiMatrix4 operator*(const NiMatrix4& other) const;
    NiPoint4 Transform(const NiPoint3& point) const; // without the division by w
    NiMatrix4 Inverse() const;                       // a matrix without inverse gives the identity
};
