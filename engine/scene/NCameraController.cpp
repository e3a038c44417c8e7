/*
 * Shakes the camera by moving its target, then lets the base camera update and carries the
 * listener along. StartShake only arms the shake; the next Update, which knows the time, notes the
 * target and the end, and later ones jolt it until it is put back.
 */
#include "engine/scene/NCameraController.h"

#include "core/Random.h"
#include "engine/audio/NiAudioListener.h"

void NCameraController::Reset(const NiPoint3& target, const NiPoint3& direction, float distance)
{
    Reset();
    SetView(target, direction, distance);
}

void NCameraController::SetDistance(float value)
{
    // Setting both the zoom's target and the current distance leaves nothing to glide.
    SetZoomTarget(std::abs(value));
    SetCurrentDistance(std::abs(value));
}

void NCameraController::StartShake(int32_t strength, float seconds)
{
    shake = Shake::Armed;
    shakeKind = strength;
    shakeSeconds = seconds;
}

void NCameraController::Update(float time, bool force)
{
    if (shake == Shake::Armed)
    {
        shake = Shake::Running;
        shakenTarget = GetTarget();
        shakeEnd = time + shakeSeconds;
    }
    else if (shake == Shake::Running && time >= shakeEnd)
    {
        shake = Shake::None;
        SetTarget(shakenTarget);
    }
    else if (shake == Shake::Running)
    {
        const float strength = shakeKind == kStrong ? 0.5f : shakeKind == kWeak ? 0.25f : 1;
        const auto jolt = [&] { return float(Random() % 32) * 0.025f * strength; };
        // Each jolt starts from the noted target, so they do not add up; at strength 1 an axis
        // moves by at most 31 * 0.025 = 0.775.
        SetTarget(shakenTarget + NiPoint3{ jolt(), jolt(), jolt() });
    }
    NBaseCamera::Update(time, force);

    if (listener)
    {
        const NiCamera& camera = *GetCamera();
        listener->SetDirection(camera.GetWorldDirection());
        listener->SetUp(camera.GetWorldUp());
        listener->SetPosition(camera.GetWorldTranslate());
        listener->Update();
    }
}
