// Turns, then scales, then moves: p' = rotation * p * scale + translation. World = parent * local.
#pragma once

#include "scenegraph/NiMatrix3.h"

struct NiTransform
{
    NiMatrix3 rotation;
    NiPoint3 translation;
    float scale = 1;

    NiPoint3 operator*(const NiPoint3& point) const { return rotation * point * scale + translation; }
    NiTransform operator*(const NiTransform& other) const
    {
        return { rotation * other.rotation, *this * other.translation, scale * other.scale };
    }
    NiTransform Inverse() const; // a scale of 0 gives one of 0
    bool operator==(const NiTransform&) const = default;
};
