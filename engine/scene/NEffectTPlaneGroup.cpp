/*
 * Shows a set of picture rectangles as one overlay mesh. The setters only change the slots and set
 * changed; Update then moves blinking and picture frames on, rebuilds the whole mesh at most once,
 * and updates the node. Rebuild turns anchor and size into an area and lets AddTriangles of the
 * derived class fill it: one lays a grid over the terrain's heights, the other cuts the area out
 * of its surfaces. Indexes from AddRect name slots, which are used again after a removal.
 */
#include "engine/scene/NEffectTPlaneGroup.h"

#include "engine/scene/OverlayMesh.h"
#include "engine/world/NDecalCreator.h"
#include "engine/world/NTerrainManagerBase.h"
#include "scenegraph/NiMeshUpdateProcess.h"
#include "scenegraph/NiTexture.h"

#include <algorithm>
#include <cfloat>

static constexpr float kFramePeriod = 0.12f, kLift = 0.05f;

NEffectTPlaneGroup::NEffectTPlaneGroup(const TPlaneEffectDesc& desc, NiNode* parent)
    : atlas(desc.atlas), node(new NiNode), mesh(MakeOverlayMesh("NEffectTPlaneGeom", desc.atlas.texture)),
      rects(size_t(std::max(desc.rects, 0)))
{
    node->SetName("NEffectTPlaneNode");
    node->AttachChild(mesh);
    AttachTo(parent);
}

NEffectTPlaneGroup::~NEffectTPlaneGroup() { AttachTo(nullptr); }

void NEffectTPlaneGroup::AttachTo(NiNode* parent)
{
    if (parent)
        parent->AttachChild(node, true);
    else if (node->GetParent())
        node->GetParent()->DetachChild(node);
    node->UpdateProperties();
}

// --- Rectangles ------------------------------------------------------------------------------------------------------

NEffectTPlaneGroup::Rect* NEffectTPlaneGroup::Find(int32_t index)
{
    return index >= 0 && size_t(index) < rects.size() && rects[size_t(index)] ? &*rects[size_t(index)] : nullptr;
}

int32_t NEffectTPlaneGroup::AddRect(const TPlaneRect& rect)
{
    // AddRect does not grow the slots made by the constructor; with all of them taken the answer
    // is -1.
    const auto place = std::find(rects.begin(), rects.end(), std::nullopt);
    if (place == rects.end())
        return -1;
    *place = Rect{ rect };
    changed = true;
    return int32_t(place - rects.begin());
}

void NEffectTPlaneGroup::SetRect(int32_t index, const TPlaneRect& rect)
{
    if (index < 0 || size_t(index) >= rects.size())
        return;
    // Fills an empty slot as well, unlike SetRectPosition and SetRectColour; the picture frame
    // reached so far is not carried over.
    rects[size_t(index)] = Rect{ rect };
    changed = true;
}

void NEffectTPlaneGroup::SetRectPosition(int32_t index, float x, float y)
{
    if (Rect* rect = Find(index))
    {
        rect->rect.x = x;
        rect->rect.y = y;
        changed = true;
    }
}

void NEffectTPlaneGroup::SetRectColour(int32_t index, const NiColorA& colour)
{
    if (Rect* rect = Find(index))
    {
        rect->rect.red = colour.r;
        rect->rect.green = colour.g;
        rect->rect.blue = colour.b;
        rect->rect.alpha = colour.a;
        changed = true;
    }
}

void NEffectTPlaneGroup::RemoveRect(int32_t index)
{
    if (Find(index))
    {
        rects[size_t(index)].reset();
        changed = true;
    }
}

void NEffectTPlaneGroup::RemoveAll()
{
    std::fill(rects.begin(), rects.end(), std::nullopt);
    changed = true;
}

// --- Time ------------------------------------------------------------------------------------------------------------

void NEffectTPlaneGroup::SetBlink(bool on)
{
    blinking = on;
    // Marks the start as unknown: Animate takes the first time it sees, so that blinking begins
    // with the node visible.
    blinkStart = -1;
    // Blinking may have stopped in a hidden phase.
    node->SetCulled(!shown);
}

void NEffectTPlaneGroup::SetShown(bool on)
{
    shown = on;
    node->SetCulled(!on);
}

void NEffectTPlaneGroup::Animate(float time)
{
    if (blinking && shown)
    {
        if (blinkStart < 0)
            blinkStart = time;
        // With a period of 0.5 the node shows up to 0.5, hides up to 1 and then shows again. The
        // 0.001 keeps a period of 0 from dividing.
        node->SetCulled(int32_t((time - blinkStart) / std::max(blinkPeriod, 0.001f)) % 2 != 0);
    }
    if (atlas.texture && atlas.frames > 1 && time - lastFrameTime > kFramePeriod)
    {
        // After a long pause the pictures move on by one frame, not by all that were missed.
        lastFrameTime = time;
        for (std::optional<Rect>& rect : rects)
            if (rect)
                rect->frame = (rect->frame + 1) % atlas.frames;
        changed = true;
    }
}

void NEffectTPlaneGroup::Update(NiMeshUpdateProcess& process)
{
    Animate(process.GetTime());
    if (changed)
        Rebuild();
    changed = false;
    node->Update(process);
}

void NEffectTPlaneGroup::OnFinished()
{
    RemoveAll();
    AttachTo(nullptr);
}

void NEffectTPlaneGroup::Rebuild()
{
    const int32_t columns = std::max(atlas.columns, 1), rows = std::max(atlas.rows, 1);
    std::vector<OverlayCorner> corners;
    for (const std::optional<Rect>& entry : rects)
    {
        if (!entry)
            continue;
        const TPlaneRect& rect = entry->rect;
        Area area{ rect.x, 0, rect.y, 0 };
        // With x 10 and width 4 the left edge is 8 for kCentreX, 6 for kRightEdge, else 10;
        // kCentreX wins if both are set.
        if (rect.anchor & (TPlaneRect::kCentreX | TPlaneRect::kRightEdge))
            area.left -= rect.anchor & TPlaneRect::kCentreX ? rect.width / 2 : rect.width;
        // The top has the larger y. With y 10 and height 4 it is 12 for kMiddleY, 14 for kFarEdge,
        // else 10.
        if (rect.anchor & (TPlaneRect::kMiddleY | TPlaneRect::kFarEdge))
            area.top += rect.anchor & TPlaneRect::kMiddleY ? rect.height / 2 : rect.height;
        area.right = area.left + rect.width;
        area.bottom = area.top - rect.height;

        const size_t first = corners.size();
        AddTriangles(area, corners);
        // Frame 5 in 4 columns is column 1, row 1; with 2 rows its corners then run from 0.25 to
        // 0.5 across and from 0.5 to 1 down.
        const NiPoint2 picture{ float(entry->frame % columns), float(entry->frame / columns) };
        for (size_t i = first; i < corners.size(); i++)
        {
            corners[i].colour = NiColorA(rect.red, rect.green, rect.blue, rect.alpha);
            const NiPoint2 at = corners[i].picture + picture;
            corners[i].picture = { at.x / float(columns), at.y / float(rows) };
        }
    }
    SetOverlayTriangles(*mesh, corners);
}

// --- The two kinds ---------------------------------------------------------------------------------------------------

// From edge to edge, with a stop at each line between two cells: there the ground bends.
static std::vector<float> GetStops(float from, float to, float origin, float step)
{
    std::vector<float> stops = { from };
    // From 3 to 11 with origin 0 and step 4 the stops are 3, 4, 8 and 11. Floor plus 1 skips a
    // line that from itself lies on, so that it is not entered twice. The step must be above 0, or
    // the loop does not end.
    for (float line = origin + (std::floor((from - origin) / step) + 1) * step; line < to; line += step)
        stops.push_back(line);
    stops.push_back(to);
    return stops;
}

void NEffectTPlaneGroupConcrete::AddTriangles(const Area& area, std::vector<OverlayCorner>& corners) const
{
    constexpr float kLargest = 400; // beyond that a size is a mistake
    const float step = terrain.GetCellSize(), width = area.right - area.left, height = area.top - area.bottom;
    // A failed test, also for a size that is not a number, adds no corners, and Rebuild goes on
    // with the next rectangle.
    if (terrain.GetKind() == NTerrainManagerBase::kNoTerrain || !(width > 0 && width < kLargest) ||
        !(height > 0 && height < kLargest))
        return;
    const std::vector<float> columns = GetStops(area.left, area.right, terrain.GetOrigin().x, step),
                             rows = GetStops(area.bottom, area.top, terrain.GetOrigin().y, step);
    const auto at = [&](size_t column, size_t row)
    {
        const float x = columns[column], y = rows[row];
        return OverlayCorner{ { x, y, terrain.GetPathGridHeight(x, y) + kLift }, {},
            { (x - area.left) / width, (area.top - y) / height } };
    };
    for (size_t row = 0; row + 1 < rows.size(); row++)
        for (size_t column = 0; column + 1 < columns.size(); column++)
        {
            // Rows run upward from the bottom, so row + 1 is north. The two triangles share the
            // diagonal from south-west to north-east and turn the same way.
            const OverlayCorner northWest = at(column, row + 1), southWest = at(column, row),
                                northEast = at(column + 1, row + 1), southEast = at(column + 1, row);
            corners.insert(corners.end(), { northWest, southWest, northEast, northEast, southWest, southEast });
        }
}

void NEffectTPlaneGroupDecal::Update(NiMeshUpdateProcess& process)
{
    // A new revision forces a rebuild even when no rectangle has changed.
    if (laidOn != NDecalCreator::GetRevision())
        MarkChanged();
    laidOn = NDecalCreator::GetRevision();
    NEffectTPlaneGroup::Update(process);
}

void NEffectTPlaneGroupDecal::AddTriangles(const Area& area, std::vector<OverlayCorner>& corners) const
{
    DecalArea decal;
    decal.corner = { area.left, area.top };
    decal.across = { area.right - area.left, 0 };
    // Points towards smaller y, since the bottom lies below the top.
    decal.down = { 0, area.bottom - area.top };
    // No limit on height: the area is cut from surfaces at any level.
    decal.low = -FLT_MAX;
    decal.high = FLT_MAX;
    for (const DecalCorner& corner : NDecalCreator::Cut(decal, surfaces))
        corners.push_back({ corner.place, {}, corner.picture });
}
