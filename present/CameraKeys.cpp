/*
 * Turns the camera keys of the moment into one step of the current world's camera: a rotation
 * while the turning flag is set, otherwise a shift.
 */
#include "engine/scene/NCameraController.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/cltClient.h"
#include "present/NDInput.h"
#include "present/SceneHelpers.h"

#include <cmath>

void MoveCameraByKeys()
{
    constexpr float kTurnStep = 0.05f, kMoveShare = 0.3f;
    const int32_t keys = pclClient->TakeCameraKeys();
    auto* world = keys ? GetCurrentWorldManager() : nullptr;
    auto* camera = world ? &world->GetCamera() : nullptr;
    if (!camera)
        return;
    // Gives 1, -1 or 0; opposite keys held together cancel out.
    const auto direction = [&](int32_t plus, int32_t minus)
    { return float((keys & plus) != 0) - float((keys & minus) != 0); };
    if (keys & kCameraTurning)
    {
        camera->Rotate(2, kTurnStep * direction(kCameraLeft, kCameraRight));
        camera->Rotate(1, kTurnStep * direction(kCameraUp, kCameraDown));
    }
    else
    {
        // The step grows with the distance: 3 units at a distance of 10.
        const float step = kMoveShare * std::abs(camera->GetDistance());
        camera->Move(1, step * direction(kCameraRight, kCameraLeft));
        camera->Move(0, step * direction(kCameraUp, kCameraDown));
    }
}
