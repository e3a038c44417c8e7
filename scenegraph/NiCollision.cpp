/*
 * Streams the collision data of scene objects and finds contacts between two lists of them. For
 * each pair, TestCollisions takes world volumes from GetVolume, drops distant pairs by their
 * bounding spheres, and leaves the exact answer to Touch before it calls back. It updates no
 * transforms itself, so these must be current beforehand.
 */
#include "scenegraph/NiArchive.h"
#include "scenegraph/NiCollisionData.h"
#include "scenegraph/NiCollisionGroup.h"
#include "scenegraph/NiStream.h"

#include <algorithm>

NI_STREAMABLE(NiCollisionData);

NiBoundingVolume NiCollisionData::GetWorldVolume() const
{
    // Data that hangs on no object has no transform to apply, and answers in its own space.
    return object ? volume.Transformed(object->GetWorld()) : volume;
}

static void StreamVolume(NiArchive& io, NiBoundingVolume& volume, int depth)
{
    using Type = NiBoundingVolume::Type;
    // The kind goes first, because it decides which fields follow; an unknown one fails, as the
    // length of its body cannot be known.
    io(volume.type);
    switch (volume.type)
    {
        case Type::Sphere: io(volume.center)(volume.radius); break;
        case Type::Box: io(volume.center)(volume.axes[0])(volume.axes[1])(volume.axes[2])(volume.extents); break;
        case Type::Capsule: io(volume.center)(volume.axes[0])(volume.extents.x)(volume.radius); break;
        case Type::HalfSpace: io(volume.axes[0])(volume.radius)(volume.center); break;
        case Type::Union:
            // Limits the recursion that a file can cause. The outermost volume has depth 0, so
            // nine unions inside one another pass and a tenth fails.
            if (depth > 8)
                return io.Fail("bounding volumes are nested too deeply");
            io.List(volume.parts, [&](NiBoundingVolume& part) { StreamVolume(io, part, depth + 1); });
            break;
        case Type::None: break;
        default: io.Fail("a bounding volume of an unknown kind");
    }
}

void NiCollisionData::Stream(NiArchive& io)
{
    NiAVObject* target = object;
    io.Link(target); // the owner sets it again
    io.Enum<uint32_t>(propagation, Propagation::Never);
    io.Enum<uint32_t>(mode, Mode::BoundingSphere);
    bool hasVolume = volume.type != NiBoundingVolume::Type::None;
    io(hasVolume);
    if (hasVolume)
        StreamVolume(io, volume, 0);
}

static bool Add(std::vector<NiPointer<NiAVObject>>& list, NiAVObject* object)
{
    // Keeps the lists free of null, which TestCollisions relies on when it dereferences the
    // entries.
    if (!object || !object->GetCollisionData() || std::find(list.begin(), list.end(), object) != list.end())
        return false;
    list.push_back(object);
    return true;
}

bool NiCollisionGroup::AddCollider(NiAVObject* object) { return Add(colliders, object); }

bool NiCollisionGroup::AddCollidee(NiAVObject* object) { return Add(collidees, object); }

void NiCollisionGroup::RemoveCollider(NiAVObject* object) { std::erase(colliders, object); }

void NiCollisionGroup::RemoveCollidee(NiAVObject* object) { std::erase(collidees, object); }

void NiCollisionGroup::RemoveAll()
{
    colliders.clear();
    collidees.clear();
}

// The volume that stands for an object; its bound when it has none of its own.
static NiBoundingVolume GetVolume(const NiAVObject& object)
{
    const NiCollisionData* data = object.GetCollisionData();
    if (data && data->GetVolume())
        return data->GetWorldVolume();
    const NiBound& bound = object.GetWorldBound();
    // An empty bound gives a volume of type None rather than a sphere.
    return bound.IsEmpty() ? NiBoundingVolume() : NiBoundingVolume::Sphere(bound.center, bound.radius);
}

void NiCollisionGroup::TestCollisions(float time)
{
    if (!callback)
        return;
    // The callback may change the group.
    const auto colliderList = colliders, collideeList = collidees;
    for (const auto& collider : colliderList)
    {
        // Taken once per collider: if the callback moves it, the remaining collidees are still
        // tested against the old place.
        const NiBoundingVolume volume = GetVolume(*collider);
        const NiBound bound = volume.GetBound();
        for (const auto& collidee : collideeList)
        {
            // An object may be in both lists. Two such objects are tested twice, once in each
            // role.
            if (collidee == collider)
                continue;
            const NiBoundingVolume other = GetVolume(*collidee);
            const NiBound otherBound = other.GetBound();
            // Squares are compared to save a root. Radii 2 and 3 reach 5, so centres 6 apart are
            // skipped, as 36 > 25.
            const float reach = bound.radius + otherBound.radius;
            // A half space has no end, so no sphere round it could rule out a contact.
            if (other.type != NiBoundingVolume::Type::HalfSpace &&
                (bound.center - otherBound.center).SqrLength() > reach * reach)
                continue;
            NiBoundingVolume::Contact contact;
            if (NiBoundingVolume::Touch(volume, other, contact))
                callback({ collidee, contact.point, contact.otherNormal, time });
        }
    }
}
