/*
 * Turns a point of the screen into a ray, lets every enabled manager add its hits, and takes the
 * nearest one that has a fitting name and is accepted. PickAt stores the result as the current
 * pick and is limited in its rate; PickAndSelect goes the same way without that limit and changes
 * the selection instead. Both end in Offer, which applies the kind filter and acceptPick.
 */
#include "engine/scene/N3DSelector.h"

#include "engine/scene/NClonedVertexPickPolicy.h"
#include "engine/world/FrameClock.h"
#include "scenegraph/NiCamera.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiRenderer.h"

#include <algorithm>
#include <charconv>

static constexpr double kPicksPerSecond = 15;

N3DSelector::N3DSelector()
{
    pick.SetPolicy(new NClonedVertexPickPolicy);
    pick.sort = false; // the selector does, over all managers' hits
}

void N3DSelector::Reset()
{
    current = {};
    selection.clear();
}

bool N3DSelector::ParseName(std::string_view name, PickRecord& out)
{
    if (!name.starts_with("##"))
        return false;
    int32_t kind = 0;
    uint64_t id = 0;
    const char* const end = name.data() + name.size();
    const auto afterKind = std::from_chars(name.data() + 2, end, kind);
    // A number must follow the marks and another the underscore; what comes after the second is
    // ignored. On failure the record is left untouched.
    if (afterKind.ec != std::errc() || afterKind.ptr == end || *afterKind.ptr != '_' ||
        std::from_chars(afterKind.ptr + 1, end, id).ec != std::errc())
        return false;
    out.kind = kind;
    // Read with 64 bits, of which the lower 32 are kept: 4294967295 becomes -1.
    out.id = int32_t(uint32_t(id));
    return true;
}

bool N3DSelector::PickAt(const NiCamera& camera, int32_t x, int32_t y)
{
    const double now = GetFrameClock().GetTime();
    // The gap is 1/15, about 0.067 seconds: after a pick at 10.00 one at 10.05 is refused and one
    // at 10.07 goes through. A negative lastPick means that there was none yet.
    if (lastPick >= 0 && now - lastPick < 1 / kPicksPerSecond)
        return false;
    lastPick = now;
    PickScreen(camera, x, y, kPickOnly);
    return true;
}

void N3DSelector::PickAndSelect(const NiCamera& camera, int32_t x, int32_t y, SelectOp op)
{
    PickScreen(camera, x, y, op);
}

void N3DSelector::PickScreen(const NiCamera& camera, int32_t x, int32_t y, SelectOp op)
{
    const NiRenderer* renderer = NiRenderer::GetRenderer();
    const Size size = renderer ? renderer->GetDefaultTargetSize() : Size{ 1024, 768 };
    NiPoint3 origin, direction;
    camera.PointToRay(float(x), float(y), float(size.width), float(size.height), origin, direction);
    PickRay(origin, direction, op);
}

void N3DSelector::PickRay(const NiPoint3& origin, const NiPoint3& direction, SelectOp op)
{
    // Cleared before the first return, so that a pick without a usable direction does not leave
    // the old object as the current one.
    if (op == kPickOnly)
        current = {};
    if (direction.SqrLength() < 0.0001f)
        return;
    pick.ClearResults();
    for (CallbackObject* object : callbackObjects)
        if (object->enabled)
            object->PickTest(pick, origin, direction, {});
    pick.SetTarget(nullptr);

    // A copy, because the results are cleared before the hits are used.
    std::vector<NiPick::Record> hits = pick.GetResults();
    pick.ClearResults();
    // Hits at equal distance stay in the order in which the managers added them.
    std::stable_sort(hits.begin(), hits.end(), [](const auto& a, const auto& b) { return a.distance < b.distance; });
    // Climbs from the hit to the nearest object whose name starts with "##". If that one is
    // refused, the next hit behind it has its turn; ancestors further up are not asked.
    for (const NiPick::Record& hit : hits)
        for (NiAVObject* object = hit.object; object; object = object->GetParent())
        {
            PickRecord record;
            if (!object->GetName().StartsWith("##"))
                continue;
            record.node = object;
            if (ParseName(object->GetName().View(), record) && Offer(record, op))
                return;
            break;
        }
}

bool N3DSelector::Offer(PickRecord record, SelectOp op)
{
    const uint32_t kind = record.kind == kPickMapDoodad      ? kMapDoodads
                          : record.kind == kPickPlacedDoodad ? uint32_t(kPlacedDoodads)
                          : record.kind == kPickCharacter    ? uint32_t(kCharacters)
                                                             : 0;
    // The kind is tested first, so acceptPick sees only wanted kinds. It may change the record,
    // which is this method's own copy, and the changed one is stored. A kind not listed above
    // gives 0 and passes no filter.
    if (!(kindFilter & kind) || (acceptPick && !acceptPick(record)))
        return false;
    if (op == kPickOnly)
        current = record;
    else
        Mark(record, op);
    return true;
}

void N3DSelector::Mark(const PickRecord& record, SelectOp op)
{
    const auto found =
        std::find_if(selection.begin(), selection.end(), [&](const PickRecord& other) { return other.IsSame(record); });
    if (found != selection.end())
    {
        // Selecting twice changes nothing, while unselect and toggle both remove. A record without
        // a node can be removed but not added.
        if (op != kSelect)
            selection.erase(found);
    }
    else if (record.node && op != kUnselect)
        selection.push_back(record);
}
