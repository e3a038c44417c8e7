// The world's camera with its shakes and the listener of the 3D sounds.
#pragma once

#include "engine/world/NBaseCamera.h"

class NiAudioListener;

class NCameraController : public NBaseCamera
{
public:
    virtual void SetDistance(float distance); // at once
    void Reset(const NiPoint3& target, const NiPoint3& direction, float distance);
    void StartShake(int32_t kind, float seconds);
    void SetListener(NiAudioListener* listener); // null: none is carried along
};
