// Where a shoot-out is seen: a pitch in the battles' world with the two players on it, and the camera behind one of
// them.
#pragma once

#include "engine/Char3DKey.h"
#include "present/CameraRecord.h"

#include <cstdint>

class NCharManager;

class ShootOutPitch
{
public:
    enum Player : int32_t
    {
        kShooter,
        kKeeper,
    };

    ~ShootOutPitch() { Leave(); }

    bool Load(); // and looks at it; false: there is no such map
    void Leave();
    bool IsReady() const; // both players stand there

    void ComeCloser(Player behind); // from afar, in a moment
    bool StepCamera();              // false while it still comes closer
    void LookFrom(Player behind);
    void Play(Player who, const char* movement);

private:
    void Place(Player who, const char* model, float yaw);
    CameraState ViewOf(Player behind, bool near) const;

    Char3DKey players[2];
    Player viewer = kShooter;
    bool loaded = false, comesCloser = false;
};
