#include "engine/world/NTerrainPicker.h"

#include "engine/scene/NTerrainBlock.h"
#include "engine/world/NTerrainManager.h"
#include "scenegraph/NiCamera.h"
#include "scenegraph/NiRenderer.h"

bool NTerrainPicker::PickNearest(NiAVObject* scene, const NiPoint3& origin, const NiPoint3& direction, NiPoint3& out)
{
    if (!scene)
        return false;
    pick.findAll = false;
    pick.SetTarget(scene);
    const bool hit = pick.PickObjects(origin, direction) && !pick.GetResults().empty();
    if (hit)
        out = pick.GetResults().front().point;
    pick.ClearResults();
    pick.SetTarget(nullptr);
    return hit;
}

NiPoint3 NTerrainPicker::PickPoint(const NiPoint3& origin, const NiPoint3& direction)
{
    NiPoint3 ground, other;
    if (!PickNearest(terrain.GetTerrainRoot(), origin, direction, ground))
        return {};
    if (PickNearest(secondTarget, origin, direction, other) &&
        (other - origin).SqrLength() < (ground - origin).SqrLength())
        return other;
    return ground;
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
    NiPoint3 ground, other;
    if (!PickNearest(terrain.GetTerrainRoot(), origin, direction, ground))
        return false;
    onSecondTarget = false;
    NiPoint3 hit = ground;
    hit.z -= heightOffset;
    if (terrain.GetKind() == NTerrainManager::kBlockTerrain && PickNearest(secondTarget, origin, direction, other))
    {
        onSecondTarget = other.z != ground.z;
        hit = other;
    }

    const CellKey cells = terrain.GetCellsPerBlock(), hitCell = terrain.WorldToCell(hit.x, hit.y);
    const CellKey hitBlock(hitCell.x / cells.x, hitCell.y / cells.y);
    const NTerrainBlock* found = hitCell.x < 0 || hitCell.y < 0 ? nullptr : terrain.GetBlock(hitBlock);
    if (!found || !found->IsLoaded())
        return false;
    point = hit;
    block = hitBlock;
    cell = hitCell;
    halfCell = terrain.WorldToHalfCell(hit.x, hit.y);
    quarterCell = terrain.WorldToQuarterCell(hit.x, hit.y);
    return true;
}
