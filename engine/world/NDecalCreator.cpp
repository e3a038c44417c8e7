/*
 * Lays flat pictures onto uneven surfaces by cutting the surfaces' own triangles to the picture's
 * outline. ConvertToDecalGeometry hides each flat mesh it finds and hangs a second mesh beside it,
 * driven by an NDecalController. On update the controller works out the area below the flat mesh
 * and has CreateDecal refill the second mesh from Cut. A shared revision number, raised whenever a
 * surface changes, tells the controllers when to lay their meshes anew; otherwise they do so only
 * after a move.
 */
#include "engine/world/NDecalCreator.h"

#include "engine/world/VolumeDisplay.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiTimeController.h"
#include "scenegraph/NiWireframeProperty.h"
#include "scenegraph/NiZBufferProperty.h"

#include <algorithm>
#include <atomic>
#include <cfloat>

// Raises the decal along the surface's normals, so that the two do not lie in the same plane and
// flicker through each other.
static constexpr float kLift = 0.02f;

// Shared by all surfaces and controllers. Only a difference from the remembered value matters, not
// the number itself.
static std::atomic<uint32_t> revision = 0;

uint32_t NDecalCreator::GetRevision() { return revision; }
void NDecalCreator::MarkChanged() { ++revision; }

// The corner has the smallest x and the largest y, and down runs towards smaller y. Center (10,
// 20, 5) with half size 2 gives corner (8, 22), across (4, 0), down (0, -4) and heights 3 to 7.
DecalArea DecalArea::Around(const NiPoint3& center, float halfSize)
{
    DecalArea area;
    area.corner = { center.x - halfSize, center.y + halfSize };
    area.across = { 2 * halfSize, 0 };
    area.down = { 0, -2 * halfSize };
    area.low = center.z - halfSize;
    area.high = center.z + halfSize;
    return area;
}

// --- Cutting ---------------------------------------------------------------------------------------------------------

namespace
{
    // Its picture is its place in the area until all is cut: 0 … 1 from edge to edge.
    using Corner = DecalCorner;

    // A blend of two unit normals is shorter than 1, so it is brought back to unit length.
    Corner Between(const Corner& a, const Corner& b, float part)
    {
        return { a.place + (b.place - a.place) * part, (a.normal + (b.normal - a.normal) * part).Unit(),
            a.picture + (b.picture - a.picture) * part };
    }

    // What of the polygon lies on the inner side of one edge; the distance of inner corners is not negative.
    template <class F>
    void CutAt(std::vector<Corner>& polygon, std::vector<Corner>& kept, F distanceOf)
    {
        // Walks round the polygon, keeps the inner corners and adds a new one wherever an edge
        // crosses the border. An empty polygon stays empty.
        kept.clear();
        for (size_t i = 0; i < polygon.size(); i++)
        {
            const Corner &now = polygon[i], &next = polygon[(i + 1) % polygon.size()];
            const float here = distanceOf(now.picture), there = distanceOf(next.picture);
            if (here >= 0)
                kept.push_back(now);
            // The signs differ here, so the divisor cannot be 0. Distances 0.75 and -0.25 put the
            // new corner at 0.75 of the way.
            if ((here >= 0) != (there >= 0))
                kept.push_back(Between(now, next, here / (here - there)));
        }
        // The result moves into polygon, and its old memory serves the next cut.
        polygon.swap(kept);
    }

    // In the area's own coordinates the borders are 0 and 1 even if the area is turned or slanted.
    // Each of the four cuts adds at most one corner to a convex polygon, so a triangle ends with
    // at most seven. Heights are not cut: low and high only go into the box for Collect.
    void CutToArea(std::vector<Corner>& polygon, std::vector<Corner>& spare)
    {
        CutAt(polygon, spare, [](const NiPoint2& at) { return at.x; });
        CutAt(polygon, spare, [](const NiPoint2& at) { return 1 - at.x; });
        CutAt(polygon, spare, [](const NiPoint2& at) { return at.y; });
        CutAt(polygon, spare, [](const NiPoint2& at) { return 1 - at.y; });
    }
}

std::vector<DecalCorner> NDecalCreator::Cut(const DecalArea& area, const std::vector<NDecalCreator*>& surfaces)
{
    const NiPoint2 edge = area.across, side = area.down, far = area.corner + edge + side;
    // Twice the signed area of the triangle between the two edges. It is negative for an area from
    // Around, which does no harm, as the divisions below carry the same sign.
    const float size = edge.x * side.y - edge.y * side.x;
    // In a turned area any of the four corners can be the outermost, so all of them are compared.
    const auto [left, right] = std::minmax({ area.corner.x, area.corner.x + edge.x, area.corner.x + side.x, far.x });
    const auto [bottom, top] = std::minmax({ area.corner.y, area.corner.y + edge.y, area.corner.y + side.y, far.y });
    std::vector<DecalTriangle> triangles;
    // An area without extent gets no triangles, which also keeps the division by size from being
    // reached.
    if (size != 0)
        for (NDecalCreator* surface : surfaces)
            surface->Collect({ left, right, bottom, top, area.low, area.high }, triangles);

    std::vector<DecalCorner> polygon, spare, corners;
    for (const DecalTriangle& triangle : triangles)
    {
        polygon.clear();
        for (int i = 0; i < 3; i++)
        {
            const NiPoint3& place = triangle.corners[i];
            // Solves from = edge * x + side * y. With edge (4, 0), side (0, -4) and from (2, -2),
            // size is -16 and the place in the area is (0.5, 0.5).
            const NiPoint2 from = NiPoint2{ place.x, place.y } - area.corner;
            polygon.push_back({ place, triangle.normals[i],
                { (from.x * side.y - from.y * side.x) / size, (edge.x * from.y - edge.y * from.x) / size } });
        }
        CutToArea(polygon, spare);
        // Only after the last cut may the place in the area give way to the texture coordinates,
        // since the cuts measure by it. A triangle outside the area has no corners left here and
        // adds nothing.
        for (DecalCorner& corner : polygon)
        {
            corner.place += corner.normal * kLift;
            corner.picture = area.picture + area.pictureAcross * corner.picture.x + area.pictureDown * corner.picture.y;
        }
        // The polygon is convex, so a fan from its first corner fills it: five corners make three
        // triangles, or nine entries.
        for (size_t i = 2; i < polygon.size(); i++)
            corners.insert(corners.end(), { polygon[0], polygon[i - 1], polygon[i] });
    }
    return corners;
}

void NDecalCreator::CreateDecal(NiMesh& mesh, const DecalArea& area, const std::vector<NDecalCreator*>& surfaces)
{
    // Without any triangle below the area the streams shrink to 0 and the mesh shows nothing.
    const std::vector<DecalCorner> corners = Cut(area, surfaces);
    for (const NiMesh::StreamRef& stream : mesh.GetStreams())
        stream.stream->Resize(uint32_t(corners.size()));
    const auto places = mesh.Write<NiPoint3>(NiSemantic::Position);
    const auto normals = mesh.Write<NiPoint3>(NiSemantic::Normal);
    const auto pictures = mesh.Write<NiPoint2>(NiSemantic::TexCoord);
    for (size_t i = 0; i < corners.size(); i++)
    {
        places[i] = corners[i].place;
        normals[i] = corners[i].normal;
        pictures[i] = corners[i].picture;
    }
    mesh.RecomputeBound();
}

NiPointer<NiMesh> NDecalCreator::CreateDecalMesh()
{
    const NiPointer<NiMesh> mesh = new NiMesh;
    mesh->SetStream(NiSemantic::Position, NiDataFormat::Float3, 0, NiDataStream::kMutableAccess);
    mesh->SetStream(NiSemantic::Normal, NiDataFormat::Float3, 0, NiDataStream::kMutableAccess);
    mesh->SetStream(NiSemantic::TexCoord, NiDataFormat::Float2, 0, NiDataStream::kMutableAccess);
    // Asked once, when the mesh is made; existing decals keep their look.
    if (AreDecalsWired())
    {
        const NiPointer<NiWireframeProperty> wires = new NiWireframeProperty;
        wires->SetOn(true);
        mesh->AttachProperty(wires);
    }
    return mesh;
}

// --- Flat models -----------------------------------------------------------------------------------------------------

// Keeps a mesh with the flat mesh's outline and picture on the surfaces.
class NDecalController : public NiTimeController
{
    NI_OBJECT(NDecalController, NiTimeController);

public:
    NDecalController(NiMesh& flat, const std::vector<NDecalCreator*>& surfaces);
    void Update(float) override;

private:
    void ReadPicture();

    const NiPointer<NiMesh> flat; // hidden: tells the place
    // A reference, so surfaces that join the list later count at the next laying.
    const std::vector<NDecalCreator*>& surfaces;
    NiPoint3 low{ FLT_MAX, FLT_MAX, FLT_MAX }, high{ -FLT_MAX, -FLT_MAX, -FLT_MAX }; // of the flat mesh
    DecalArea area;
    // Where the flat mesh was in the world when the decal was last laid.
    NiTransform laidAt;
    uint32_t laidOn = 0; // revision of the surfaces
};

NDecalController::NDecalController(NiMesh& flat, const std::vector<NDecalCreator*>& surfaces)
    : flat(&flat), surfaces(surfaces)
{
    // Measured once, in the flat mesh's own space; later moves come in through its transform.
    for (const NiPoint3& place : flat.Read<NiPoint3>(NiSemantic::Position))
    {
        low = { std::min(low.x, place.x), std::min(low.y, place.y), std::min(low.z, place.z) };
        high = { std::max(high.x, place.x), std::max(high.y, place.y), std::max(high.z, place.z) };
    }
    ReadPicture();
}

// The picture runs evenly over the flat mesh: its first triangle tells how.
void NDecalController::ReadPicture()
{
    const auto places = flat->Read<NiPoint3>(NiSemantic::Position);
    const auto pictures = flat->Read<NiPoint2>(NiSemantic::TexCoord);
    // Without a usable first triangle the area keeps its default picture axes.
    if (places.size() < 3 || pictures.size() < 3)
        return;
    const NiPoint3 across = places[1] - places[0], along = places[2] - places[0];
    const float size = across.x * along.y - across.y * along.x;
    if (size == 0)
        return;
    // Continues the first triangle's picture to any x and y; z is ignored. With places (0, 0), (2,
    // 0), (0, 2) and pictures (0, 1), (1, 1), (0, 0), the point (1, 1) has s and t 0.5 and gets
    // (0.5, 0.5).
    const auto pictureAt = [&](const NiPoint2& at)
    {
        const NiPoint2 from = at - NiPoint2{ places[0].x, places[0].y };
        const float s = (from.x * along.y - from.y * along.x) / size,
                    t = (across.x * from.y - across.y * from.x) / size;
        return pictures[0] + (pictures[1] - pictures[0]) * s + (pictures[2] - pictures[0]) * t;
    };
    area.picture = pictureAt({ low.x, high.y });
    area.pictureAcross = pictureAt({ high.x, high.y }) - area.picture;
    area.pictureDown = pictureAt({ low.x, low.y }) - area.picture;
}

void NDecalController::Update(float)
{
    auto* decal = static_cast<NiMesh*>(GetTarget());
    const NiNode* parent = decal->GetParent();
    if (!parent)
        return;
    decal->SetLocal(parent->GetWorld().Inverse()); // its corners are places of the world
    // The decal hangs beside the flat mesh, so the same parent gives the place of both.
    const NiTransform place = parent->GetWorld() * flat->GetLocal();
    if (laidOn == NDecalCreator::GetRevision() && place == laidAt)
        return;
    laidOn = NDecalCreator::GetRevision();
    laidAt = place;

    const float z = (low.z + high.z) / 2;
    // The same three corners as in ReadPicture, so that picture and area agree.
    const NiPoint3 corner = place * NiPoint3{ low.x, high.y, z },
                   across = place * NiPoint3{ high.x, high.y, z } - corner,
                   down = place * NiPoint3{ low.x, low.y, z } - corner;
    // Surfaces are sought half the longer edge above and below the middle: edges of 4 and 2 around
    // height 10 reach from 8 to 12.
    const float middle = corner.z + (across.z + down.z) / 2, reach = std::max(across.Length(), down.Length()) / 2;
    area.corner = { corner.x, corner.y };
    area.across = { across.x, across.y };
    area.down = { down.x, down.y };
    area.low = middle - reach;
    area.high = middle + reach;
    NDecalCreator::CreateDecal(*decal, area, surfaces);
}

// The mark passes down to everything below a node that has it. Hidden meshes and those with a
// controller are left out, so a second conversion lays neither the flat meshes nor their decals
// again.
static void CollectFlatMeshes(NiAVObject* object, bool isDecal, std::vector<NiMesh*>& flats)
{
    if (!object)
        return;
    isDecal |= object->GetName().View().find("DECAL") != std::string_view::npos;
    if (const auto* node = NiCast<NiNode>(object))
        for (size_t i = 0; i < node->GetChildCount(); i++)
            CollectFlatMeshes(node->GetAt(i), isDecal, flats);
    else if (auto* mesh = NiCast<NiMesh>(object);
             mesh && isDecal && mesh->GetParent() && !mesh->IsCulled() && !mesh->GetController<NDecalController>())
        flats.push_back(mesh);
}

bool NDecalCreator::ConvertToDecalGeometry(NiAVObject* model, const std::vector<NDecalCreator*>& surfaces)
{
    if (!model)
        return false;
    // Collected first, because attaching decals during the walk would change the very child lists
    // it goes through.
    std::vector<NiMesh*> flats;
    CollectFlatMeshes(model, false, flats);
    for (NiMesh* flat : flats)
    {
        const NiPointer<NiMesh> decal = CreateDecalMesh();
        decal->SetName("DEC_COPY");
        for (const auto& property : flat->GetProperties())
            decal->AttachProperty(property);
        // A new property, since those copied above are shared with the flat mesh. The decal does
        // not write depth, so it cannot hide what is drawn later just above the ground.
        const NiPointer<NiZBufferProperty> depth = new NiZBufferProperty;
        depth->SetWriting(false);
        decal->AttachProperty(depth);
        decal->ApplyMaterial(flat->GetActiveMaterial());

        // The controller keeps the flat mesh alive and reads its place, so that mesh is hidden and
        // not removed.
        const NiPointer<NDecalController> controller = new NDecalController(*flat, surfaces);
        controller->SetTarget(decal);
        flat->SetCulled(true);
        flat->GetParent()->AttachChild(decal, true);
        decal->UpdateProperties();
        decal->UpdateEffects();
    }
    // Also true if the model has no mesh to convert.
    return true;
}
