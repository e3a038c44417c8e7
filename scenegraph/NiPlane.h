#pragma once

#include "scenegraph/NiPoint3.h"

// Points with normal · p = constant; the normal points to the positive side.
struct NiPlane
{
    NiPoint3 normal = { 0, 0, 1 };
    float constant = 0;

    NiPlane() = default;
    NiPlane(const NiPoint3& normal, float constant) : normal(normal), constant(constant) {}
    NiPlane(const NiPoint3& normal, const NiPoint3& point) : normal(normal), constant(normal.Dot(point)) {}

    float Distance(const NiPoint3& point) const { return normal.Dot(point) - constant; }
};
