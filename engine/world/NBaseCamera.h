// The camera of a world, or of a view in a dialog. It looks at a target from a distance, turned by yaw and pitch; in a
// world it keeps above the ground, comes closer when something stands before it, and can be swung by timed offsets.
#pragma once

#include "base/CDeltavalue.h"
#include "core/Geometry.h"
#include "core/Idle.h"
#include "scenegraph/NiCamera.h"
#include "scenegraph/NiPick.h"

#include <cstdint>

class NWorldManager;

class NBaseCamera
{
public:
    enum Mode : int32_t
    {
        kFreeMode,
        kFollowMode,
    };
    enum Direction : int32_t
    {
        kForward,
        kRight,
        kUp,
    };
    enum Angle : int32_t
    {
        kRoll,
        kPitch,
        kYaw,
    };

    explicit NBaseCamera(NWorldManager* world = nullptr);
    virtual ~NBaseCamera();

    virtual void Reset();                        // to its first view and settings
    virtual void Update(float time, bool force); // once a frame

    // --- Angles, in radians ---
    float GetYaw() const; // above 0
    void SetYaw(float radians);
    float GetPitch() const { return pitch; } // looking down is positive
    void SetPitch(float radians);
    void Rotate(int32_t angle, float radians);
    void SetPitchLimits(float lowest, float highest);
    void SetFov(float radians);
    void SetFovDegrees(float degrees);
    float GetFieldOfView() const { return 2 * halfFov; }

    // --- Target and distance ---
    virtual void SetTarget(const NiPoint3& point) { target = point; }
    const NiPoint3& GetTarget() const { return target; }
    const NiPoint3& GetEye() const { return eye; }
    void Move(int32_t direction, float amount);
    void Zoom(float delta);
    void SetZoomTarget(float distance); // reached smoothly
    float GetDistance() const { return distance; }
    void SetDistanceLimits(float nearest, float farthest);
    float GetNearestDistance() const { return nearest; }
    float GetFarthestDistance() const { return farthest; }
    void SetAutoZoomSpeed(float speed); // 0.1 … 10
    void SetView(const NiPoint3& target, const NiPoint3& direction, float distance);
    void LookAt(const NiPoint3& target, const NiPoint3& eye, bool takeDistance, float factor, int32_t mode);
    void MatchCamera(const NiCamera& camera); // looks where that one looks, from there
    virtual void SetMode(int32_t value) { mode = value; }

    // --- Offsets that come and go ---
    void AddPitchSegment(float radians, float seconds, int32_t easing);
    void AddYawSegment(float radians, float seconds, int32_t easing);
    void AddDistanceSegment(float distance, float seconds, int32_t easing);
    void AddHeightSegment(float height, float seconds, int32_t easing);
    void AddOffsetSegment(const NiPoint3& offset, float seconds, int32_t easing); // of the point looked at
    void StopOffsets();

    // --- Picture ---
    void SetNearPlane(float nearest);
    void SetFarPlane(float farthest);
    void UpdateAspect(const Rect& view);
    NiCamera* GetCamera() const { return active; }
    void UseCamera(NiCamera* camera) { active = camera; } // of a scene: this one then only keeps it up to date
    void UseOwnCamera() { active = own; }

    void SetTerrainExtents(float x1, float x2, float y1, float y2); // in any order
    void SetBounds(float x1, float x2, float y1, float y2);         // where the view may go
    bool ClampToBounds(NiPoint3& point) const;                      // true: it was outside

protected:
    void SetCurrentDistance(float value) { distance = ClampDistance(value); }

private:
    struct Area
    {
        float left = 0, right = 0, bottom = 0, top = 0;
    };
    static Area MakeArea(float x1, float x2, float y1, float y2);

    void ResetSettings();
    void ReadCameraDataFile();
    void AddAngles(float pitchChange, float rollChange, float yawChange);
    void UpdateAxes();
    void UpdateZoom();
    void UpdateFree(float time);
    void UpdateFollow(float time);
    void PlaceCamera(const NiPoint3& look, float time);
    bool GetGroundHeight(float x, float y, float& height) const;
    float FindObstacle(const NiPoint3& look); // its distance; the largest float: none
    float ClampDistance(float value) const;
    float GetTargetHeightOffset() const { return targetHeight / 2; }

    NWorldManager* world;
    const NiPointer<NiCamera> own;
    NiPointer<NiCamera> active;
    NiPick obstaclePick;
    int32_t mode = kFollowMode;

    NiPoint3 target, eye, forward{ 0, 1, 0 }, right{ 1, 0, 0 }, up{ 0, 0, 1 };
    float pitch = 0, roll = 0, yaw = 0, lowestPitch = 0, highestPitch = 0;
    float halfFov = 0, targetHeight = 0, moveSpeed = 0, frameSpeed = 0;
    float distance = 0, zoomTarget = 0, obstacleLimit = 0, nearest = 0, farthest = 0;
    Area bounds;
    Idle<Area> terrainExtents;
    CDeltavalue pitchOffset, yawOffset, heightOffset, distanceOffset, lookOffset[3];

    // From "NCamerawork\CameraInfo.ndt".
    float defaultDistance = 10, autoZoomSpeed = 4, slowZoomDistance = 1, slowZoomSpeed = 1.5f;
};

// Looking down is a positive pitch; yaw 0 looks north and grows to the east.
void DirectionToAngles(const NiPoint3& direction, float& pitch, float& yaw);
