// A sphere round a scene object. A negative radius: there is nothing inside.
#pragma once

#include "scenegraph/NiTransform.h"

#include <cstddef>

struct NiBound
{
    NiPoint3 center;
    float radius = -1;

    bool IsEmpty() const { return radius < 0; }
    void Merge(const NiBound& other);
    NiBound Transformed(const NiTransform& transform) const;

    // Stride: bytes from one point to the next.
    static NiBound OfPoints(const void* firstPoint, size_t count, size_t stride);

    // Unit direction; true also when the ray starts inside.
    bool IsHitByRay(const NiPoint3& origin, const NiPoint3& direction) const;
};
