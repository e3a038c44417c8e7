/*
 * Follows a ray down the scene tree and records what it hits. PickObjects starts Visit at the
 * target, Visit drops subtrees whose bound the ray misses, and a remaining leaf is answered by its
 * bound, by the policy or by TestTriangles, which runs NiHitTriangle over the mesh. Hits gather in
 * the shared results and are sorted and cut at the end.
 */
#include "scenegraph/NiPick.h"

#include "scenegraph/NiMesh.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiSwitchNode.h"

#include <algorithm>

bool NiHitTriangle(const NiPoint3& origin, const NiPoint3& direction, const NiPoint3& a, const NiPoint3& b,
    const NiPoint3& c, bool frontOnly, NiTriangleHit& hit)
{
    // Solves origin + direction * distance = a + ab * u + ac * v. From (0.25, 0.25, 1) along (0,
    // 0, -1) onto (0, 0, 0), (1, 0, 0), (0, 1, 0): determinant 1, u = v = 0.25, distance 1.
    const NiPoint3 ab = b - a, ac = c - a, p = direction.Cross(ac);
    const float determinant = ab.Dot(p); // positive: seen from the front
    // Zero means a ray parallel to the face or a triangle without area, and would be divided by
    // below.
    if (frontOnly ? determinant <= 0 : determinant == 0)
        return false;
    const NiPoint3 fromA = origin - a, q = fromA.Cross(ab);
    const float inverse = 1 / determinant;
    hit.u = fromA.Dot(p) * inverse;
    hit.v = direction.Dot(q) * inverse;
    hit.distance = ac.Dot(q) * inverse;
    // Negated as a whole so that NaN counts as a miss; hit is already partly overwritten by then.
    if (!(hit.u >= 0 && hit.v >= 0 && hit.u + hit.v <= 1 && hit.distance >= 0))
        return false;
    hit.normal = ab.Cross(ac).Unit();
    return true;
}

bool NiPick::PickObjects(const NiPoint3& origin, const NiPoint3& direction, bool append)
{
    if (!append)
        results.clear();
    const size_t before = results.size();
    const NiPoint3 unit = direction.Unit();
    // A direction too short to normalize becomes zero and hits nothing.
    if (target && unit != NiPoint3())
        Visit(*target, origin, direction, unit);
    const bool found = results.size() > before;
    // Without findAll the order matters even if sort is off, since the nearest record is the one
    // kept. Appended older records take part and win ties.
    if (sort || !findAll)
        std::stable_sort(
            results.begin(), results.end(), [](const Record& a, const Record& b) { return a.distance < b.distance; });
    if (!findAll && results.size() > 1)
        results.resize(1);
    return found;
}

void NiPick::Visit(NiAVObject& object, const NiPoint3& origin, const NiPoint3& direction, const NiPoint3& unit)
{
    if ((observeCulled && object.IsCulled()) || !object.GetWorldBound().IsHitByRay(origin, unit))
        return;
    if (auto* switchNode = NiCast<NiSwitchNode>(&object))
    {
        if (NiAVObject* child = switchNode->GetActiveChild())
            Visit(*child, origin, direction, unit);
        return;
    }
    if (auto* node = NiCast<NiNode>(&object))
    {
        for (size_t i = 0; i < node->GetChildCount(); i++)
            if (NiAVObject* child = node->GetAt(i))
                Visit(*child, origin, direction, unit);
        return;
    }
    const NiMesh* mesh = NiCast<NiMesh>(&object);
    if (mesh && mesh->NeedsSimulation())
        return; // one reaches through smoke
    if (boundsOnly)
    {
        const NiBound& bound = object.GetWorldBound();
        // Converts world length to direction lengths: a middle 10 ahead with a direction of length
        // 2 gives 5. A middle behind the origin gives 0.
        const float distance = std::max((bound.center - origin).Dot(unit), 0.0f) / direction.Length();
        AddRecord({ &object, origin + direction * distance, -unit, distance });
    }
    else if (policy && !(mesh && mesh->GetSkin())) // only this one knows where bones carry the vertices
        policy->FindIntersections(origin, direction, *this, object);
    else
        TestTriangles(object, origin, direction);
}

bool NiPick::TestTriangles(NiAVObject& object, const NiPoint3& origin, const NiPoint3& direction)
{
    const NiMesh* mesh = NiCast<NiMesh>(&object);
    if (!mesh)
        return false;

    // A rigid mesh is tested in its own space, which spares moving all its vertices.
    std::vector<NiPoint3> places;
    NiStrided<const NiPoint3> corners;
    NiPoint3 from = origin, way = direction;
    if (mesh->GetSkin())
    {
        mesh->GetWorldPositions(places);
        // Only a view into places, which must therefore outlive the triangle loop.
        corners = { reinterpret_cast<const std::byte*>(places.data()), places.size(), sizeof(NiPoint3) };
    }
    else
    {
        const NiTransform inverse = mesh->GetWorld().Inverse();
        from = inverse * origin;
        // Left unnormalized so that hit.distance means the same in both spaces: at scale 2 a
        // direction of length 1 becomes 0.5, and 3 local units are distance 6, as in the world.
        way = inverse.rotation * direction * inverse.scale;
        corners = mesh->Read<NiPoint3>(NiSemantic::Position);
    }

    bool found = false;
    mesh->ForEachTriangle(
        [&](uint32_t triangle, const uint32_t(&index)[3])
        {
            // Triangles that name missing vertices are skipped.
            if (std::max({ index[0], index[1], index[2] }) >= corners.size())
                return true;
            NiTriangleHit hit;
            if (!NiHitTriangle(from, way, corners[index[0]], corners[index[1]], corners[index[2]], frontOnly, hit))
                return true;
            // Skinned corners are in world space already, so their normal needs no turn.
            const bool turn = !mesh->GetSkin() && worldCoordinates;
            AddRecord({ &object, worldCoordinates ? origin + direction * hit.distance : from + way * hit.distance,
                turn ? mesh->GetWorldRotate() * hit.normal : hit.normal, hit.distance, triangle });
            found = true;
            return true;
        });
    return found;
}
