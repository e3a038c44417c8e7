/*
 * Builds simple collision shapes, places them by a transform, and tests them against each other or
 * a ray. Touch sorts a pair by kind and swaps the two where needed, so few routines cover the
 * combinations; unions are taken apart by recursion. Spheres and capsules share code, since
 * GetSegment gives both as a line with a radius, the sphere's having no length. The first of a
 * contact's two normals points out of the first body towards the second, the other one back.
 */
#include "scenegraph/NiBoundingVolume.h"

#include <algorithm>
#include <cfloat>

NiBoundingVolume NiBoundingVolume::Sphere(const NiPoint3& center, float radius)
{
    NiBoundingVolume volume;
    volume.type = Type::Sphere;
    volume.center = center;
    volume.radius = radius;
    return volume;
}

NiBoundingVolume NiBoundingVolume::Box(const NiPoint3& center, const NiPoint3& halfSize)
{
    NiBoundingVolume volume;
    volume.type = Type::Box;
    volume.center = center;
    volume.extents = halfSize;
    return volume;
}

NiBoundingVolume NiBoundingVolume::Capsule(const NiPoint3& center, const NiPoint3& axis, float extent, float radius)
{
    NiBoundingVolume volume;
    volume.type = Type::Capsule;
    volume.center = center;
    // With a unit axis, extent is half the middle line's length; the balls come on top, so extent
    // 2 and radius 1 reach 3 from the center.
    volume.axes[0] = axis.Unit();
    volume.extents.x = extent;
    volume.radius = radius;
    return volume;
}

NiBoundingVolume NiBoundingVolume::Transformed(const NiTransform& transform) const
{
    NiBoundingVolume placed = *this;
    placed.center = transform * center;
    for (NiPoint3& axis : placed.axes)
        axis = transform.rotation * axis;
    // The axes were only rotated and keep their length, as NearestInBox needs, so the scale goes
    // into the sizes.
    placed.extents *= transform.scale;
    placed.radius *= transform.scale;
    for (NiBoundingVolume& part : placed.parts)
        part = part.Transformed(transform);
    return placed;
}

NiBound NiBoundingVolume::GetBound() const
{
    switch (type)
    {
        case Type::Sphere: return { center, radius };
        case Type::Box: return { center, extents.Length() };
        case Type::Capsule: return { center, extents.x + radius };
        case Type::Union:
        {
            NiBound bound;
            for (const NiBoundingVolume& part : parts)
                bound.Merge(part.GetBound());
            return bound;
        }
        // None and half spaces get the default radius of -1, which counts as empty.
        default: return {};
    }
}

// The point of a body nearest to a line's point; the line of a capsule, the middle of a sphere.
static NiPoint3 NearestOnSegment(const NiPoint3& a, const NiPoint3& b, const NiPoint3& point)
{
    const NiPoint3 way = b - a;
    const float length = way.SqrLength();
    // Here length is the squared length, which turns the dot product into a share of the way from
    // a to b. Without any length the answer is a, and nothing is divided by zero.
    return length > 0 ? a + way * std::clamp((point - a).Dot(way) / length, 0.0f, 1.0f) : a;
}

static NiPoint3 NearestInBox(const NiBoundingVolume& box, const NiPoint3& point)
{
    NiPoint3 nearest = box.center;
    for (int axis = 0; axis < 3; axis++)
        nearest += box.axes[axis] *
                   std::clamp((point - box.center).Dot(box.axes[axis]), -box.extents[axis], box.extents[axis]);
    return nearest;
}

static void GetSegment(const NiBoundingVolume& volume, NiPoint3& a, NiPoint3& b)
{
    const NiPoint3 half =
        volume.type == NiBoundingVolume::Type::Capsule ? volume.axes[0] * volume.extents.x : NiPoint3();
    a = volume.center - half;
    b = volume.center + half;
}

static bool IsRound(const NiBoundingVolume& volume)
{
    return volume.type == NiBoundingVolume::Type::Sphere || volume.type == NiBoundingVolume::Type::Capsule;
}

static bool TouchRoundAndBox(
    const NiBoundingVolume& round, const NiBoundingVolume& box, NiBoundingVolume::Contact& contact)
{
    NiPoint3 a, b;
    GetSegment(round, a, b);
    // Turn by turn the nearest points of line and box: both are convex, so this closes in on the distance.
    NiPoint3 onLine = NearestOnSegment(a, b, box.center), inBox;
    for (int i = 0; i < 12; i++)
    {
        inBox = NearestInBox(box, onLine);
        onLine = NearestOnSegment(a, b, inBox);
    }
    NiPoint3 way = onLine - inBox;
    if (way.SqrLength() > round.radius * round.radius)
        return false;
    if (way.Unitize() == 0)
    {
        // The line runs through the box: out by the nearest face.
        float min = FLT_MAX;
        for (int axis = 0; axis < 3; axis++)
        {
            const float along = (onLine - box.center).Dot(box.axes[axis]);
            // Half sizes 3, 1, 2 and an offset of 0.5, -0.8, 0 leave 2.5, 0.2 and 2, so way
            // becomes the negative second axis.
            if (box.extents[axis] - std::abs(along) < min)
            {
                min = box.extents[axis] - std::abs(along);
                way = box.axes[axis] * (along < 0 ? -1.0f : 1.0f);
            }
        }
    }
    contact = { inBox, -way, way };
    return true;
}

static bool TouchBoxes(const NiBoundingVolume& a, const NiBoundingVolume& b, NiBoundingVolume::Contact& contact)
{
    // Two boxes are apart when they are so along one of their axes or of the products of these.
    NiPoint3 axes[15];
    int count = 0;
    for (int i = 0; i < 3; i++)
    {
        axes[count++] = a.axes[i];
        axes[count++] = b.axes[i];
        for (int j = 0; j < 3; j++)
            axes[count++] = a.axes[i].Cross(b.axes[j]);
    }
    const NiPoint3 way = b.center - a.center;
    float min = FLT_MAX;
    NiPoint3 normal;
    for (NiPoint3 axis : axes)
    {
        // Nearly parallel edges give a product close to zero, which has no usable direction.
        if (axis.Unitize() < 1e-3f)
            continue;
        float reach = 0;
        for (int i = 0; i < 3; i++)
            reach += std::abs(a.axes[i].Dot(axis)) * a.extents[i] + std::abs(b.axes[i].Dot(axis)) * b.extents[i];
        // For aligned boxes of half size 1 with centers 1.5 apart this is 2 - 1.5 = 0.5. A single
        // negative depth proves a gap and ends the test.
        const float depth = reach - std::abs(way.Dot(axis));
        if (depth < 0)
            return false;
        if (depth < min)
        {
            min = depth;
            // The axis of least overlap is the shortest way out; the sign makes it point from a to
            // b.
            normal = way.Dot(axis) < 0 ? -axis : axis;
        }
    }
    contact = { (NearestInBox(a, b.center) + NearestInBox(b, a.center)) * 0.5f, normal, -normal };
    return true;
}

static bool TouchRound(const NiBoundingVolume& a, const NiBoundingVolume& b, NiBoundingVolume::Contact& contact)
{
    NiPoint3 a0, a1, b0, b1;
    GetSegment(a, a0, a1);
    GetSegment(b, b0, b1);
    NiPoint3 onA = NearestOnSegment(a0, a1, b.center), onB;
    for (int i = 0; i < 12; i++)
    {
        onB = NearestOnSegment(b0, b1, onA);
        onA = NearestOnSegment(a0, a1, onB);
    }
    NiPoint3 way = onB - onA;
    const float reach = a.radius + b.radius;
    if (way.SqrLength() > reach * reach)
        return false;
    // Where the lines meet there is no direction between them, so a fixed one keeps the normals at
    // unit length.
    if (way.Unitize() == 0)
        way = { 0, 0, 1 };
    // The point of b's surface that faces a: for balls of radius 1 at x = 0 and 1.5 it lies at
    // 0.5.
    contact = { onB - way * b.radius, way, -way };
    return true;
}

bool NiBoundingVolume::Touch(const NiBoundingVolume& a, const NiBoundingVolume& b, Contact& contact)
{
    const auto turned = [&]
    {
        const bool touch = Touch(b, a, contact);
        // The contact was written for the swapped pair, so its normals change places to suit the
        // caller's order.
        std::swap(contact.normal, contact.otherNormal);
        return touch;
    };
    if (a.type == Type::None || b.type == Type::None)
        return false;
    // Stops at the first part that touches, so contact describes that one, which need not be the
    // deepest.
    if (b.type == Type::Union)
        return std::any_of(b.parts.begin(), b.parts.end(), [&](const auto& part) { return Touch(a, part, contact); });
    if (a.type == Type::Union || (b.type == Type::HalfSpace && a.type != Type::HalfSpace))
        return turned();
    if (a.type == Type::HalfSpace)
    {
        if (b.type == Type::HalfSpace)
            return false;
        // The deepest point of the other body below the plane.
        const NiPoint3 normal = a.axes[0];
        NiPoint3 deepest = b.center - normal * b.radius;
        // The end farther down counts: center height 2.5, radius 1 and an upright axis of extent 2
        // give 2.5 - 1 - 2 = -0.5, below a plane at 0.
        if (b.type == Type::Capsule)
            deepest -= b.axes[0] * (b.axes[0].Dot(normal) < 0 ? -b.extents.x : b.extents.x);
        if (b.type == Type::Box)
            for (int axis = 0; axis < 3; axis++)
                deepest -= b.axes[axis] * (b.axes[axis].Dot(normal) < 0 ? -b.extents[axis] : b.extents[axis]);
        if ((deepest - a.center).Dot(normal) > 0)
            return false;
        contact = { deepest, normal, -normal };
        return true;
    }
    if (IsRound(a) && IsRound(b))
        return TouchRound(a, b, contact);
    if (IsRound(a))
        return TouchRoundAndBox(a, b, contact);
    if (IsRound(b))
        return turned();
    return TouchBoxes(a, b, contact);
}

// The distance counts in lengths of direction, which need not be a unit vector, and is 0 when the
// ray starts inside. Read it only after true, since a box writes it on a miss as well.
bool NiBoundingVolume::IsHitByRay(const NiPoint3& origin, const NiPoint3& direction, float& distance) const
{
    if (type == Type::Union)
    {
        bool hit = false;
        for (const NiBoundingVolume& part : parts)
        {
            float found;
            if (part.IsHitByRay(origin, direction, found) && (!hit || found < distance))
            {
                distance = found;
                hit = true;
            }
        }
        return hit;
    }
    if (type == Type::Box)
    {
        // A box at 5 with half size 1, seen from 0 at speed 1, narrows this to 4 and 6. Because
        // enter starts at 0, boxes behind the origin end with leave below it and miss.
        float enter = 0, leave = FLT_MAX;
        for (int axis = 0; axis < 3; axis++)
        {
            const float way = (center - origin).Dot(axes[axis]), speed = direction.Dot(axes[axis]);
            // The ray runs along these faces, so only the origin's place between them matters, and
            // the division is avoided.
            if (std::abs(speed) < 1e-9f)
            {
                if (std::abs(way) > extents[axis])
                    return false;
                continue;
            }
            const float a = (way - extents[axis]) / speed, b = (way + extents[axis]) / speed;
            enter = std::max(enter, std::min(a, b));
            leave = std::min(leave, std::max(a, b));
        }
        distance = enter;
        return enter <= leave;
    }
    if (!IsRound(*this))
        return false;

    // Balls at both ends, and the wall of the cylinder between them.
    NiPoint3 ends[2];
    GetSegment(*this, ends[0], ends[1]);
    bool hit = false;
    const float a = direction.SqrLength();
    // Written this way round, the test turns away NaN as well as a zero direction.
    if (!(a > 0))
        return false;
    const auto take = [&](float found)
    {
        if (!hit || found < distance)
            distance = found;
        hit = true;
    };
    for (const NiPoint3& end : ends)
    {
        const NiPoint3 way = origin - end;
        // The terms of a quadratic with half its middle factor: from 0 along x to a ball of radius
        // 1 at 5, b is -5, c is 24 and root is 1, so the hit is at 4. A c of 0 or less means a
        // start inside; otherwise b must be negative, or the ray does not approach.
        const float b = way.Dot(direction), c = way.SqrLength() - radius * radius, root = b * b - a * c;
        if (c <= 0)
            take(0);
        else if (root >= 0 && b < 0)
            take((-b - std::sqrt(root)) / a);
    }
    if (type == Type::Capsule && extents.x > 0)
    {
        const NiPoint3& axis = axes[0];
        const NiPoint3 across = direction - axis * direction.Dot(axis), way = origin - center;
        const NiPoint3 wayAcross = way - axis * way.Dot(axis);
        const float aa = across.SqrLength(), b = wayAcross.Dot(across), c = wayAcross.SqrLength() - radius * radius,
                    root = b * b - aa * c;
        // The same sum without the parts along the axis, so it meets an endless cylinder. The
        // limit on aa keeps a ray along the axis from dividing by zero, and -1 marks a miss.
        const float found = c <= 0 ? 0 : aa > 1e-12f && root >= 0 && b < 0 ? (-b - std::sqrt(root)) / aa : -1;
        // Hits past the ends of the middle line are dropped, as the balls decide there.
        if (found >= 0 && std::abs((way + direction * found).Dot(axis)) <= extents.x)
            take(found);
    }
    return hit;
}
