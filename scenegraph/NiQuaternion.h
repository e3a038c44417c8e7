// A rotation that blends well; as key data stores it.
#pragma once

#include "scenegraph/NiMatrix3.h"

struct NiQuaternion
{
    float w = 1, x = 0, y = 0, z = 0;

    static NiQuaternion FromAngleAxis(float radians, const NiPoint3& axis);
    static NiQuaternion FromMatrix(const NiMatrix3& rotation);
    NiMatrix3 ToMatrix() const;

    NiQuaternion operator*(const NiQuaternion& other) const;
    float Dot(const NiQuaternion& other) const { return w * other.w + x * other.x + y * other.y + z * other.z; }
    void Normalize(); // zero becomes "no turn"
    bool operator==(const NiQuaternion&) const = default;

    static NiQuaternion Slerp(float share, const NiQuaternion& from, const NiQuaternion& to); // the short way round
};
