// The camera of a world: it looks at a target from a distance, turned by yaw and pitch, and keeps within its limits.
#pragma once

#include "core/Geometry.h"
#include "engine/Forward.h"

#include <cstdint>

class NBaseCamera
{
public:
    virtual ~NBaseCamera() = default;

    float GetYaw(); // above 0
    void SetYaw(float radians);
    float GetPitch();
    void SetPitch(float radians);
    void SetFovDegrees(float degrees);
    void SetFov(float radians);
    float GetFieldOfView();
    virtual void Update(float time, bool force); // once a frame
    void Move(int32_t axis, float distance);     // 0 forward, 1 right, 2 up
    void Rotate(int32_t axis, float radians);    // 0 roll, 1 pitch, 2 yaw
    void Zoom(float delta);
    void SetZoomTarget(float distance); // smooth
    virtual void SetTarget(const NiPoint3& target);
    void SetView(const NiPoint3& target, const NiPoint3& direction, float distance);
    void LookAt(const NiPoint3& target, const NiPoint3& eye, bool takeDistance, float factor, int32_t mode);
    void MatchCamera(NiCamera* camera);
    virtual void SetMode(int32_t mode); // 1 follow, 0 free
    void SetDistanceLimits(float nearest, float farthest);
    void SetPitchLimits(float lowest, float highest);
    void SetNearPlane(float distance);
    void SetFarPlane(float distance);
    void UpdateAspect(const Rect& view);
    void SetTerrainExtents(float left, float top, float right, float bottom);
    bool ClampToBounds(NiPoint3& position); // true: it was outside
    NiCamera* GetCamera();
    void UseCamera(NiCamera* camera);
    void UseOwnCamera();
};
