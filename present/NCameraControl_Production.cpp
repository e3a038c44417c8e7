// A small performance round a character: the camera swings by what a table says, and comes back.
#include "base/ReadTable.h"
#include "engine/scene/NCameraController.h"
#include "present/NCameraControl.h"
#include "present/ScreenSpace.h"

#include <numbers>
#include <vector>

namespace
{
    // One row of the table. The angles are in degrees and become radians only in StartProduction;
    // the seconds belong to the segment named beside them.
    struct Production
    {
        double milliseconds = 0;
        double distance = 0, distanceSeconds = 0;
        double turn = 0, turnSeconds = 0; // degrees
        double pitch = 0, pitchSeconds = 0;
        double facing = 0; // from where the character looks
        double height = 0; // above his feet
    };

    // Reads the table on the first call and keeps the rows from then on. If no row could be read
    // the list stays empty, and StartProduction then refuses each type.
    const std::vector<Production>& Productions()
    {
        static const std::vector<Production> rows = []
        {
            constexpr size_t max = 2;
            std::vector<Production> read;
            Production row;
            ReadSection(
                u".\\Order\\CameraProduction.ndt", nullptr, u"CameraSetting",
                [&]
                {
                    // The same row is filled again for the next line, so a copy is stored. The
                    // answer turns false with the second row, which ends the reading.
                    read.push_back(row);
                    return read.size() < max;
                },
                row.milliseconds, row.distance, row.distanceSeconds, row.turn, row.turnSeconds, row.pitch,
                row.pitchSeconds, row.facing, row.height);
            return read;
        }();
        return rows;
    }
}

void NCameraControl::StartProduction(Char3DKey character, int32_t type)
{
    constexpr uint32_t pause = 10'000;
    constexpr int32_t wayBack = 2000;
    constexpr double degree = std::numbers::pi / 180;
    const uint32_t now = GetPresentClock();
    NBaseCamera* const camera = Camera();
    // A lastProduction of 0 means that none has started yet. The unsigned difference stays right
    // when the clock wraps, and a refused call does not lengthen the pause.
    if (!enabled || !camera || character.IsNone() || type < 0 || size_t(type) >= Productions().size() ||
        (lastProduction && now - lastProduction < pause))
        return;
    lastProduction = now;
    const Production& row = Productions()[size_t(type)];
    CameraState view = PresetAround(0, character);
    view.yaw += float(row.facing * degree);
    view.target.z += float(row.height);
    // Both ends are the same view, because the segments below do the swinging. The move only sets
    // the time: a row of 3000 ms lasts 5000.
    Start(Kind::Production, view, view, int32_t(row.milliseconds) + wayBack);
    Apply(view);
    camera->AddDistanceSegment(float(row.distance), float(row.distanceSeconds), CDeltavalue::SlowEnd);
    camera->AddYawSegment(float(row.turn * degree), float(row.turnSeconds), CDeltavalue::SlowEnd);
    camera->AddPitchSegment(float(row.pitch * degree), float(row.pitchSeconds), CDeltavalue::SlowEnd);
}
