/*
 * Turns a point of the screen or a ray into a spot of ground and its half cell. PickRay takes the
 * nearest drawn hit, then follows the ray up to it, looking for where it dips below the path
 * heights, and prefers that spot. A hit counts only on a loaded block; point and halfCell change
 * together then and otherwise keep their values. The scene picks share one NiPick, which PickDrawn
 * sets up and empties on each call.
 */
#include "engine/world/NTerrainPicker.h"

#include "engine/scene/NTerrainBlock.h"
#include "engine/world/NTerrainManager.h"
#include "scenegraph/NiCamera.h"
#include "scenegraph/NiRenderer.h"

NTerrainPicker::NTerrainPicker(NTerrainManager& terrain) : terrain(terrain)
{
    pick.observeCulled = true; // a hall's hidden plane, which measures its ground, may lie over the floor
}

std::optional<NiPoint3> NTerrainPicker::PickDrawn(const NiPoint3& origin, const NiPoint3& direction)
{
    std::optional<NiPoint3> nearest;
    pick.findAll = false;
    pick.SetTarget(terrain.GetTerrainRoot());
    if (terrain.GetTerrainRoot() && pick.PickObjects(origin, direction) && !pick.GetResults().empty())
        nearest = pick.GetResults().front().point;
    // Nothing of the terrain stays behind in the shared pick between calls.
    pick.ClearResults();
    pick.SetTarget(nullptr);
    return nearest;
}

NiPoint3 NTerrainPicker::PickPoint(const NiPoint3& origin, const NiPoint3& direction)
{
    return PickDrawn(origin, direction).value_or(NiPoint3());
}

static const NTerrainBlock* FindLoadedBlock(const NTerrainManager& terrain, const NiPoint3& place)
{
    const CellKey cell = terrain.WorldToCell(place.x, place.y), cells = terrain.GetCellsPerBlock();
    // Negative cells are refused before the division, since -1 / 16 is 0 and would name the first
    // block.
    const NTerrainBlock* const block =
        cell.x < 0 || cell.y < 0 ? nullptr : terrain.GetBlock({ cell.x / cells.x, cell.y / cells.y });
    return block && block->IsLoaded() ? block : nullptr;
}

bool NTerrainPicker::IsBelowWay(const NiPoint3& place) const
{
    return FindLoadedBlock(terrain, place) && place.z < terrain.GetPathGridHeight(place.x, place.y);
}

// Where the ray first goes below the heights on which one walks.
std::optional<NiPoint3> NTerrainPicker::FindWay(const NiPoint3& origin, const NiPoint3& direction, float length) const
{
    constexpr float kStep = kHalfCellSize / 2, kExact = 0.01f;
    float above = 0;
    while (above < length && IsBelowWay(origin + direction * above)) // the eye may be below a bridge
        above += kStep;
    // From here above is the last distance not below the way, and below the next one tried.
    float below = above;
    while (below < length && !IsBelowWay(origin + direction * below))
    {
        above = below;
        below += kStep;
    }
    if (below >= length)
        return std::nullopt;
    // Halves the gap round the crossing: a gap of 1 takes seven halvings to get under 0.01.
    while (below - above > kExact)
    {
        const float middle = (above + below) / 2;
        (IsBelowWay(origin + direction * middle) ? below : above) = middle;
    }
    return origin + direction * below;
}

bool NTerrainPicker::PerformPick(const NiCamera& camera, int32_t x, int32_t y)
{
    const NiRenderer* renderer = NiRenderer::GetRenderer();
    const Size size = renderer ? renderer->GetDefaultTargetSize() : Size{ 1024, 768 };
    NiPoint3 origin, direction;
    camera.PointToRay(float(x), float(y), float(size.width), float(size.height), origin, direction);
    return PickRay(origin, direction);
}

bool NTerrainPicker::PickRay(const NiPoint3& origin, const NiPoint3& direction)
{
    constexpr float kFar = 300;
    const std::optional<NiPoint3> drawn = PickDrawn(origin, direction);
    // The unit direction makes the steps true distances, comparable with the length to the drawn
    // hit.
    const std::optional<NiPoint3> way = FindWay(origin, direction.Unit(), drawn ? (*drawn - origin).Length() : kFar);
    const std::optional<NiPoint3> hit = way ? way : drawn;
    if (!hit || !FindLoadedBlock(terrain, *hit))
        return false;
    point = *hit;
    halfCell = terrain.WorldToHalfCell(hit->x, hit->y);
    return true;
}
