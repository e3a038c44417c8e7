// The world's camera with its shakes and the ears of the 3D sounds.
#pragma once

#include "engine/world/NBaseCamera.h"

class NiAudioListener;

class NCameraController : public NBaseCamera
{
public:
    using NBaseCamera::NBaseCamera;
    using NBaseCamera::Reset;

    void Reset(const NiPoint3& target, const NiPoint3& direction, float distance);
    void SetDistance(float distance); // at once
    enum Strength : int32_t
    {
        kStrong,
        kWeak,
        kStrongest,
    };
    void StartShake(int32_t strength, float seconds);
    void StopShake() { shake = Shake::None; }                      // where it stood is no place any more
    void SetListener(NiAudioListener* value) { listener = value; } // null: none is carried along
    void Update(float time, bool force) override;

private:
    enum class Shake
    {
        None,
        Armed,
        Running,
    };

    Shake shake = Shake::None;
    int32_t shakeKind = 0;
    float shakeSeconds = 0, shakeEnd = 0;
    NiPoint3 shakenTarget; // where it stood before
    NiAudioListener* listener = nullptr;
};
