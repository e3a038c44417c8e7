/*
 * Tests a picking ray against each triangle of a mesh, read from its position stream, and adds the
 * hits to the pick. Objects that are no mesh of triangles or strips, or have no positions, count
 * as missed.
 */
#include "engine/scene/NClonedVertexPickPolicy.h"

#include "scenegraph/NiMesh.h"

bool NClonedVertexPickPolicy::FindIntersections(
    const NiPoint3& origin, const NiPoint3& direction, NiPick& pick, NiAVObject& object)
{
    const auto* mesh = NiCast<NiMesh>(&object);
    if (!mesh ||
        (mesh->GetPrimitive() != NiMesh::Primitive::Triangles && mesh->GetPrimitive() != NiMesh::Primitive::Strips))
        return false;
    const auto places = mesh->Read<NiPoint3>(NiSemantic::Position);
    if (places.empty())
        return false;

    // The ray goes into the model's space: one transform in place of three a triangle. Distances keep their measure.
    const NiTransform& world = mesh->GetWorld();
    const NiMatrix3 back = world.rotation.Transpose();
    const float scale = world.scale > 0 ? world.scale : 1;
    // Origin and direction are both divided by the scale: at scale 2, a wall 10 away is 5 away in
    // the model, but the direction has length 0.5, so the distance is still 10.
    const NiPoint3 localOrigin = back * (origin - world.translation) / scale, localDirection = back * direction / scale;
    bool found = false;
    mesh->ForEachTriangle(
        [&](uint32_t triangle, const uint32_t(&corners)[3])
        {
            NiTriangleHit hit;
            if (!NiHitTriangle(localOrigin, localDirection, places[corners[0]], places[corners[1]], places[corners[2]],
                    pick.frontOnly, hit))
                return true;
            const NiPoint3 point = localOrigin + localDirection * hit.distance;
            pick.AddRecord(
                { &object, pick.worldCoordinates ? world * point : point, hit.normal, hit.distance, triangle });
            found = true;
            // False ends the walk at the first triangle hit, which need not be the nearest.
            return pick.findAll;
        });
    return found;
}
