// A simple body round a scene object, for collisions and selection.
#pragma once

#include "scenegraph/NiBound.h"

#include <memory>
#include <vector>

struct NiBoundingVolume
{
    enum class Type : uint32_t
    {
        Sphere = 0,
        Box = 1,
        Capsule = 2,
        Union = 4,
        HalfSpace = 5,
        None = 0xFFFFFFFF,
    };

    Type type = Type::None;
    NiPoint3 center;
    NiPoint3 axes[3] = { { 1, 0, 0 }, { 0, 1, 0 }, { 0, 0, 1 } }; // of a box; axes[0] is a capsule's and a half space's
    NiPoint3 extents;                                             // half the size of a box; x: half a capsule's length
    float radius = 0;
    std::vector<NiBoundingVolume> parts; // of a union

    static NiBoundingVolume Sphere(const NiPoint3& center, float radius);
    static NiBoundingVolume Box(const NiPoint3& center, const NiPoint3& halfSize);
    // Extent: half the length of the straight part.
    static NiBoundingVolume Capsule(const NiPoint3& center, const NiPoint3& axis, float extent, float radius);

    NiBoundingVolume Transformed(const NiTransform& transform) const;
    NiBound GetBound() const;
    bool IsHitByRay(const NiPoint3& origin, const NiPoint3& direction, float& distance) const;

    struct Contact
    {
        NiPoint3 point, normal, otherNormal; // each normal points out of its own body
    };
    static bool Touch(const NiBoundingVolume& a, const NiBoundingVolume& b, Contact& contact);
};
