/*
 * Lays clones of small models along a line of points, at equal distances measured along the way.
 * The six models are loaded with the first route and shared as patterns until
 * ReleaseRouteMarkModels drops them; the next route then loads them again.
 */
#include "engine/char3d/N3DCRouteMark.h"

#include "engine/render/ModelLoading.h"
#include "engine/world/GridUnits.h"

#include <algorithm>

static constexpr size_t kMaxMarks = 1000;
static std::array<NiPointer<NiAVObject>, 6> models; // three colours of marks, then of ends
static bool modelsLoaded = false;

static void LoadRouteMarkModels()
{
    static constexpr const char* kFiles[] = { "RouteMarkR", "RouteMarkG", "RouteMarkB", "TargetMarkR", "TargetMarkG",
        "TargetMarkB" };
    for (size_t i = 0; i < models.size(); i++)
        models[i] = LoadNif(("NModel\\RouteMark\\" + std::string(kFiles[i]) + ".nif").c_str());
    // Set whatever came of the files, so that a missing one is not tried again for each route.
    modelsLoaded = true;
}

void ReleaseRouteMarkModels()
{
    models = {};
    modelsLoaded = false;
}

// About the vertical axis, so that the mark's y axis looks along the way.
static NiQuaternion HeadingAt(std::span<const NiPoint3> points, size_t i)
{
    // From the point before to the point after, so a corner gets the middle direction. At either
    // end the point itself stands in for the missing neighbour.
    const NiPoint3 way = points[std::min(i + 1, points.size() - 1)] - points[i > 0 ? i - 1 : 0];
    return NiQuaternion::FromAngleAxis(std::atan2(way.x, way.y), { 0, 0, -1 });
}

NiPointer<NiNode> CreateRouteMark(std::span<const NiPoint3> points, int32_t colour, float spacing)
{
    if (points.empty())
        return nullptr;
    if (!modelsLoaded)
        LoadRouteMarkModels();
    if (colour < 0 || colour > 2)
        colour = 1;
    float length = 0;
    for (size_t i = 1; i < points.size(); i++)
        length += (points[i] - points[i - 1]).Length();

    const NiPointer<NiNode> route = new NiNode;
    // Keeps the count near kMaxMarks: a length of 5000 with spacing 1 gets spacing 5. It also
    // keeps the step above 0, without which the loop would not end.
    spacing = std::max(spacing, length / kMaxMarks);
    float before = 0; // way up to the segment's begin
    size_t segment = 0;
    for (float way = 0; way < length; way += spacing)
    {
        float step = (points[segment + 1] - points[segment]).Length();
        // Passes as many segments as one step covers, also those of no length. The second test
        // keeps segment + 1 a valid point.
        while (way >= before + step && segment + 2 < points.size())
        {
            before += step;
            segment++;
            step = (points[segment + 1] - points[segment]).Length();
        }
        // With length 10 and spacing 4 the marks stand at 0, 4 and 8, and the one at 8 is the end
        // mark.
        const bool isEnd = way + spacing >= length;
        const NiPointer<NiAVObject> mark = NiClone(models[size_t(colour + (isEnd ? 3 : 0))].Get());
        if (!mark)
            continue;
        const float share = step > 0 ? std::min((way - before) / step, 1.f) : 0;
        mark->SetTranslate(Lerp(points[segment], points[segment + 1], share));
        mark->SetRotate(
            NiQuaternion::Slerp(share, HeadingAt(points, segment), HeadingAt(points, segment + 1)).ToMatrix());
        mark->SetScale(kModelScale);
        route->AttachChild(mark);
    }
    return route;
}
