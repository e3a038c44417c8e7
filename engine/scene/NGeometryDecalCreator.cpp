/*
 * Finds the triangles of a standing model that may lie under a given box. The first Collect builds
 * everything once: Build walks the model, AddMesh copies its meshes' triangles in world space, and
 * SortIntoFields lists them in a grid seen from above. Collect then turns the box into a range of
 * fields with FieldAt, which also sorted the items, and filters what is listed there by bounds.
 */
#include "engine/scene/NGeometryDecalCreator.h"

#include "scenegraph/NiMesh.h"
#include "scenegraph/NiNode.h"

#include <algorithm>
#include <cfloat>

static constexpr float kItemsPerField = 4;
static constexpr int32_t kMaxFields = 256; // a side

// Limits the wrong way round, so that the first Grow replaces all six.
static constexpr NDecalCreator::Box kNothing{ FLT_MAX, -FLT_MAX, FLT_MAX, -FLT_MAX, FLT_MAX, -FLT_MAX };

static void Grow(NDecalCreator::Box& box, const NiPoint3& place)
{
    box = { std::min(box.left, place.x), std::max(box.right, place.x), std::min(box.bottom, place.y),
        std::max(box.top, place.y), std::min(box.low, place.z), std::max(box.high, place.z) };
}

static bool Touch(const NDecalCreator::Box& a, const NDecalCreator::Box& b)
{
    // Seen from above, a shared edge does not count; in height, equal values do, so a flat box
    // meets a flat floor at its own height.
    return a.left < b.right && b.left < a.right && a.bottom < b.top && b.bottom < a.top && a.low <= b.high &&
           b.low <= a.high;
}

NGeometryDecalCreator::NGeometryDecalCreator(NiAVObject& model) : model(&model), extent(kNothing) {}
NGeometryDecalCreator::~NGeometryDecalCreator() = default;

void NGeometryDecalCreator::Build()
{
    NiForEach(model.Get(),
        [this](NiAVObject& object)
        {
            if (const auto* mesh = NiCast<NiMesh>(&object))
                AddMesh(*mesh);
        });
    SortIntoFields();
}

void NGeometryDecalCreator::AddMesh(const NiMesh& mesh)
{
    std::vector<NiPoint3> places;
    mesh.GetWorldPositions(places);
    const auto normals = mesh.Read<NiPoint3>(NiSemantic::Normal);
    mesh.ForEachTriangle(
        [&](uint32_t, const uint32_t(&corners)[3])
        {
            Item item{ {}, kNothing };
            for (size_t i = 0; i < 3; i++)
            {
                const uint32_t corner = corners[i];
                if (corner >= places.size())
                    return true;
                item.triangle.corners[i] = places[corner];
                // The positions are in world space already, the normals still need the mesh's
                // rotation. A corner without a normal gets one straight up.
                item.triangle.normals[i] =
                    corner < normals.size() ? mesh.GetWorld().rotation * normals[corner] : NiPoint3{ 0, 0, 1 };
                Grow(item.bounds, places[corner]);
                Grow(extent, places[corner]);
            }
            items.push_back(item);
            return true;
        });
}

void NGeometryDecalCreator::SortIntoFields()
{
    if (items.empty())
        return;
    // Aims at four items a field: 400 triangles give sqrt(400 / 4) = 10, so 10 by 10 fields.
    const int32_t side = std::clamp(int32_t(std::sqrt(float(items.size()) / kItemsPerField)), 1, kMaxFields);
    fieldCounts = { side, side };
    fields.resize(size_t(side) * size_t(side));
    for (uint32_t index = 0; index < items.size(); index++)
    {
        const Box& bounds = items[index].bounds;
        const CellKey first = FieldAt(bounds.left, bounds.top), last = FieldAt(bounds.right, bounds.bottom);
        for (int32_t y = first.y; y <= last.y; y++)
            for (int32_t x = first.x; x <= last.x; x++)
                fields[size_t(y * side + x)].push_back(index);
    }
}

CellKey NGeometryDecalCreator::FieldAt(float x, float y) const
{
    // With length 100 and 10 fields, distance 37 gives 3, and 100 is held to 9, the last field. A
    // length of 0 gives field 0 instead of a division by zero.
    const auto index = [](float distance, float length, int32_t count)
    { return length > 0 ? int32_t(std::clamp(distance / length * float(count), 0.f, float(count - 1))) : 0; };
    return { index(x - extent.left, extent.right - extent.left, fieldCounts.x),
        index(extent.top - y, extent.top - extent.bottom, fieldCounts.y) };
}

void NGeometryDecalCreator::Collect(const Box& box, std::vector<DecalTriangle>& triangles)
{
    std::call_once(built, [this] { Build(); });
    if (items.empty() || !Touch(box, extent))
        return;
    std::vector<uint32_t> found;
    const CellKey first = FieldAt(box.left, box.top), last = FieldAt(box.right, box.bottom);
    for (int32_t y = first.y; y <= last.y; y++)
        for (int32_t x = first.x; x <= last.x; x++)
            for (const uint32_t index : fields[size_t(y * fieldCounts.x + x)])
                if (Touch(box, items[index].bounds))
                    found.push_back(index);
    // An item listed in several fields is found several times but must be handed out once. Sorting
    // also restores the order in which the items were added.
    std::sort(found.begin(), found.end());
    found.erase(std::unique(found.begin(), found.end()), found.end());
    for (const uint32_t index : found)
        triangles.push_back(items[index].triangle);
}
