// A camera that flies from the lake to the village's square, for those who come there for the first time.
#include "demo/models/DemoModels.h"
#include "demo/world/VillageGround.h"
#include "scenegraph/NiCamera.h"
#include "scenegraph/NiInterpController.h"
#include "scenegraph/NiNode.h"

#include <algorithm>
#include <iterator>

namespace demo
{
    static constexpr struct
    {
        NiPoint3 eye, at; // in the world, over the ground's zero
    } kWay[] = { { { -64, -128, 40 }, { -10, 0, 6 } }, { { -34, -96, 27 }, { -6, 0, 6 } },
        { { 4, -66, 19 }, { -2, 2, 5 } }, { { 22, -34, 12 }, { -4, 6, 5 } }, { { 8, -15, 5.5f }, { 1, 6, 4 } } };
    static constexpr float kSeconds = 9;

    // A smooth way through all places.
    static NiPoint3 Along(float way, NiPoint3 std::remove_cvref_t<decltype(kWay[0])>::*part)
    {
        constexpr int32_t last = int32_t(std::size(kWay)) - 1;
        // The last place belongs to the segment before it: a way of 4 gives from 3 and t 1, which
        // lands exactly on kWay[4].
        const int32_t from = std::min(int32_t(way), last - 1);
        // The curve needs a place on either side of its segment, so at the ends the outermost
        // place stands in as its own neighbour.
        const auto at = [&](int32_t i) { return kWay[std::clamp(i, 0, last)].*part; };
        const float t = way - float(from);
        const NiPoint3 a = at(from - 1), b = at(from), c = at(from + 1), d = at(from + 2);
        // A Catmull-Rom cubic: b at t 0, c at t 1. Its slope at b is half of c - a, so
        // neighbouring segments join without a kink.
        return (b * 2 + (c - a) * t + (a * 2 - b * 5 + c * 4 - d) * (t * t) + (b * 3 - a - c * 3 + d) * (t * t * t)) *
               0.5f;
    }

    void AddOverview(std::vector<DemoModel>& models)
    {
        constexpr float modelUnits = 40, steps = 60;
        const NiPoint3 base{ kOverviewPlace.x, kOverviewPlace.y, GroundHeight(kOverviewPlace.x, kOverviewPlace.y) };
        const NiPointer<NiTransformData> curve = new NiTransformData;
        for (float step = 0; step <= steps; step++)
        {
            // Easing makes the flight start and stop gently: step 15 has share 0.25 but way 0.625,
            // and step 30 is at way 2, the middle place.
            const float share = step / steps, way = share * share * (3 - 2 * share) * float(std::size(kWay) - 1);
            const NiPoint3 eye = Along(way, &std::remove_cvref_t<decltype(kWay[0])>::eye);
            const NiPoint3 forward = (Along(way, &std::remove_cvref_t<decltype(kWay[0])>::at) - eye).Unit();
            // The view must not be straight up or down, or this cross product has no length. up
            // comes from two perpendicular unit vectors, so it needs no Unit.
            const NiPoint3 right = forward.Cross({ 0, 0, 1 }).Unit(), up = right.Cross(forward);
            // Keys are relative to the model's place on the ground, with 40 model units to a world
            // unit.
            curve->translation.Add(share * kSeconds, (eye - base) * modelUnits);
            // A NiCamera looks along its own x axis, with y up and z to the right, hence the order
            // of columns.
            curve->rotation.keys.push_back(
                { share * kSeconds, NiQuaternion::FromMatrix(NiMatrix3::FromColumns(forward, up, right)) });
        }
        const NiPointer<NiCamera> camera = new NiCamera;
        const NiPointer<NiTransformController> controller = new NiTransformController;
        controller->SetInterpolator(new NiTransformInterpolator(curve));
        controller->SetBeginKeyTime(0);
        controller->SetEndKeyTime(kSeconds);
        // After the last key the camera stays where it is instead of starting over.
        controller->SetCycle(NiTimeController::Cycle::Clamp);
        controller->SetTarget(camera);
        const NiPointer<NiNode> holder = new NiNode, root = new NiNode;
        holder->SetName("QCAMERA"); // the game looks through what hangs there
        holder->AttachChild(camera);
        root->SetName("Overview");
        root->AttachChild(holder);
        models.push_back({ "Overview", "village.dds", root });
    }
}
