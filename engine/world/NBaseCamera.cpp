/*
 * Turns a target point, two angles and a distance into an eye position and hands it to the active
 * scene camera. Update runs once a frame and goes through the free or the follow mode; both first
 * renew the axes and the zoom, then step back from the target along the forward axis and correct
 * the eye against the ground, the follow mode also against obstacles. Setters change the stored
 * target, angles and distances, which mostly show at the next Update, while the frustum setters
 * act on the active camera at once. Timed offsets are added on the way and never stored in the
 * base values.
 */
#include "engine/world/NBaseCamera.h"

#include "base/ReadKeyValue.h"
#include "base/Strings.h"
#include "core/Log.h"
#include "engine/world/FrameClock.h"
#include "engine/world/NDoodadManager.h"
#include "engine/world/NTPathManager.h"
#include "engine/world/NTerrainManager.h"
#include "engine/world/NWorldManager.h"

#include <algorithm>
#include <cfloat>
#include <numbers>

static constexpr float kPi = std::numbers::pi_v<float>;
// At 90 degrees forward would be parallel to the vertical, and the cross product in UpdateAxes
// would give no right axis.
static constexpr float kSteepest = 1.5533430f; // 89 degrees

void DirectionToAngles(const NiPoint3& direction, float& pitch, float& yaw)
{
    const NiPoint3 unit = direction.Unit();
    const float flat = std::hypot(unit.x, unit.y);
    // The clamp keeps a rounding error just above 1 from making acos return NaN. A direction of
    // (0, 0.6, -0.8) has a flat part of 0.6 and gives a pitch of about 0.93, or 53 degrees down.
    pitch = std::acos(std::clamp(flat, -1.f, 1.f));
    if (unit.z > 0)
        pitch = -pitch;
    // acos covers only the eastern half; a negative x is mirrored below. East gives a quarter
    // turn, west three quarters. Straight up or down has no yaw, and 0 is taken.
    yaw = flat > 0 ? std::acos(std::clamp(unit.y / flat, -1.f, 1.f)) : 0;
    if (unit.x < 0)
        yaw = 2 * kPi - yaw;
}

NBaseCamera::NBaseCamera(NWorldManager* world) : world(world), own(new NiCamera)
{
    own->SetName("NCC Default Camera");
    obstaclePick.findAll = false;
    ReadCameraDataFile();
    // Must follow the reading of the table, since it uses the default distance and zoom speed from
    // there.
    NBaseCamera::Reset();
}

NBaseCamera::~NBaseCamera() = default;

void NBaseCamera::ReadCameraDataFile()
{
    const struct
    {
        std::u16string_view key;
        float* value;
        float missing; // from a table that lacks it
    } settings[] = {
        { u"DefaultCameraDistance", &defaultDistance, 10 },
        { u"AutoZoomSpeed", &autoZoomSpeed, 4 },
        { u"SlowlyZoomDistance", &slowZoomDistance, 1 },
        { u"SlowlyZoomSpeed", &slowZoomSpeed, 1 },
    };
    NDataReader table;
    constexpr char16_t section[] = u"CameraInfo";
    // Without the table or its section, the values given in the class stay. They differ from the
    // ones for a missing key: the slow zoom speed is 1.5 here, but 1 when only its key is lacking.
    if (!table.Load(u"NCamerawork\\CameraInfo.ndt") || !table.BeginSection(section))
        return;
    for (const auto& setting : settings)
    {
        std::u16string_view value;
        *setting.value = ReadKeyValue(table, section, setting.key, value) ? float(ParseReal(value)) : setting.missing;
    }
}

void NBaseCamera::ResetSettings()
{
    lowestPitch = -kSteepest;
    highestPitch = kSteepest;
    targetHeight = 2;
    moveSpeed = 4;
    nearest = 0;
    farthest = 1000;
    halfFov = 40 * kPi / 180;
    terrainExtents = {};
}

void NBaseCamera::Reset()
{
    // The order counts: SetView clamps pitch and distance to these limits, and its axes include
    // the offsets, which must be stopped by then.
    ResetSettings();
    UseOwnCamera();
    StopOffsets();
    SetView({}, { 0, 0.2852f, -0.9585f }, 15);
    NiFrustum frustum = active->GetFrustum();
    const float side = std::tan(halfFov);
    // The height follows from the old ratio, so the aspect stays. With top 0.3 and right 0.4, the
    // new right is tan 40°, about 0.84, and the new top about 0.63.
    frustum.top = side * frustum.top / frustum.right;
    frustum.bottom = -frustum.top;
    frustum.right = side;
    frustum.left = -side;
    frustum.nearPlane = 0.125f;
    frustum.farPlane = 500;
    active->SetFrustum(frustum);
    active->Update(0);
    SetAutoZoomSpeed(autoZoomSpeed);
    // SetView has made 15 the zoom target as well; this replaces it, so the camera starts at 15
    // and glides to the default distance.
    SetZoomTarget(defaultDistance);
    obstacleLimit = ClampDistance(defaultDistance);
}

float NBaseCamera::ClampDistance(float value) const { return std::clamp(value, nearest, farthest); }

void NBaseCamera::SetZoomTarget(float value) { zoomTarget = ClampDistance(value); }

void NBaseCamera::SetDistanceLimits(float newNearest, float newFarthest)
{
    nearest = std::min(newNearest, newFarthest);
    farthest = std::max(newNearest, newFarthest);
    // Both the present and the wanted distance are clamped again, as either may lie outside the
    // new limits.
    SetCurrentDistance(distance);
    SetZoomTarget(zoomTarget);
}

void NBaseCamera::SetAutoZoomSpeed(float speed) { autoZoomSpeed = std::clamp(speed, 0.1f, 10.f); }

void NBaseCamera::Zoom(float delta)
{
    // Counts from the present distance, not from the wanted one, so quick calls do not add up: at
    // 10, a zoom of -2 aims at 8; repeated when 9 is reached, it aims at 7.
    SetZoomTarget(distance + delta);
    obstacleLimit = zoomTarget;
}

// The stored yaw may be negative, as fmod keeps the sign. The result is above 0 and at most a full
// turn, so a yaw of 0 comes back as 2π.
float NBaseCamera::GetYaw() const { return yaw > 0 ? yaw : yaw + 2 * kPi; }

void NBaseCamera::SetYaw(float radians)
{
    yaw = 0;
    AddAngles(0, 0, radians);
}

void NBaseCamera::SetPitch(float radians)
{
    pitch = 0;
    AddAngles(radians, 0, 0);
}

void NBaseCamera::SetPitchLimits(float lowest, float highest)
{
    lowestPitch = std::min(lowest, highest);
    highestPitch = std::max(lowest, highest);
    // Adding nothing still clamps the present pitch to the new limits.
    AddAngles(0, 0, 0);
}

void NBaseCamera::AddAngles(float pitchChange, float rollChange, float yawChange)
{
    pitch = std::clamp(pitch + pitchChange, lowestPitch, highestPitch);
    roll = std::fmod(roll + rollChange, 2 * kPi);
    yaw = std::fmod(yaw + yawChange, 2 * kPi);
}

void NBaseCamera::Rotate(int32_t angle, float radians)
{
    AddAngles(angle == kPitch ? radians : 0, angle == kRoll ? radians : 0, angle == kYaw ? radians : 0);
}

void NBaseCamera::Move(int32_t direction, float amount)
{
    NiPoint3 way = direction == kForward ? forward : direction == kRight ? right : direction == kUp ? up : NiPoint3();
    // Flattened and brought back to length 1, so that a steep view moves the target no slower and
    // does not change its height.
    if (direction != kUp)
        way = NiPoint3{ way.x, way.y, 0 }.Unit();
    // The frame speed is set by Update, so nothing moves before the first one. At speed 4 and a
    // frame of 0.025 seconds, an amount of 1 moves by 0.1.
    target += way * (amount * frameSpeed);
}

void NBaseCamera::SetFov(float radians)
{
    halfFov = radians / 2;
    NiFrustum frustum = active->GetFrustum();
    // The angle is that of the width; scaling the height by the same factor keeps the aspect.
    const float side = std::tan(halfFov), factor = side / frustum.right;
    frustum.right = side;
    frustum.left = -side;
    frustum.top *= factor;
    frustum.bottom *= factor;
    active->SetFrustum(frustum);
}

void NBaseCamera::SetFovDegrees(float degrees) { SetFov(degrees * kPi / 180); }

void NBaseCamera::SetNearPlane(float value)
{
    NiFrustum frustum = active->GetFrustum();
    frustum.nearPlane = value;
    active->SetFrustum(frustum);
}

void NBaseCamera::SetFarPlane(float value)
{
    NiFrustum frustum = active->GetFrustum();
    frustum.farPlane = value;
    active->SetFrustum(frustum);
}

void NBaseCamera::UpdateAspect(const Rect& view)
{
    NiFrustum frustum = active->GetFrustum();
    // An empty view would divide by zero, and an orthographic frustum keeps its own shape.
    if (frustum.ortho || view.IsEmpty())
        return;
    frustum.top = frustum.right * float(view.Height()) / float(view.Width());
    frustum.bottom = -frustum.top;
    active->SetFrustum(frustum);
}

NBaseCamera::Area NBaseCamera::MakeArea(float x1, float x2, float y1, float y2)
{
    return { std::min(x1, x2), std::max(x1, x2), std::min(y1, y2), std::max(y1, y2) };
}

void NBaseCamera::SetTerrainExtents(float x1, float x2, float y1, float y2)
{
    terrainExtents = MakeArea(x1, x2, y1, y2);
}

void NBaseCamera::SetBounds(float x1, float x2, float y1, float y2) { bounds = MakeArea(x1, x2, y1, y2); }

bool NBaseCamera::ClampToBounds(NiPoint3& point) const
{
    const bool atEye = world && world->GetTerrain().GetKind() == NTerrainManager::kBlockTerrain;
    // On block terrain the eye is held within the bounds, elsewhere the point itself. With a left
    // bound of 0, distance 10 and forward along x, a point at 5 puts the eye at -5; it is moved to
    // 0, and the point comes back as 10.
    const NiPoint3 shift = atEye ? forward * distance : NiPoint3(), place = point - shift;
    const NiPoint3 inside{ std::clamp(place.x, bounds.left, bounds.right),
        std::clamp(place.y, bounds.bottom, bounds.top), place.z };
    if (inside == place)
        return false;
    point = inside + shift;
    return true;
}

bool NBaseCamera::GetGroundHeight(float x, float y, float& height) const
{
    if (!world || world->GetTerrain().GetKind() == NTerrainManager::kNoTerrain)
        return false;
    height = world->GetTerrain().GetPathGridHeight(x, y);
    return true;
}

void NBaseCamera::SetView(const NiPoint3& newTarget, const NiPoint3& direction, float newDistance)
{
    const NiPoint3 unit = direction.Unit();
    eye = newTarget - unit * newDistance;
    float ground;
    if (GetGroundHeight(eye.x, eye.y, ground) && eye.z <= ground + 1)
    {
        // The raised eye only serves to measure a new distance. The direction stays as given, and
        // the eye is placed anew at the end.
        eye.z = ground + 1;
        newDistance = (newTarget - eye).Length();
    }
    SetCurrentDistance(newDistance);
    SetZoomTarget(newDistance);
    float newPitch, newYaw;
    DirectionToAngles(unit, newPitch, newYaw);
    // Cleared first, so that AddAngles sets the angles outright but still clamps and wraps them.
    pitch = roll = yaw = 0;
    AddAngles(newPitch, 0, newYaw);
    target = newTarget;
    UpdateAxes();
    eye = target - forward * distance;
}

void NBaseCamera::LookAt(
    const NiPoint3& newTarget, const NiPoint3& newEye, bool takeDistance, float factor, int32_t /*mode*/)
{
    const NiPoint3 way = newTarget - newEye;
    // The zoom target is left alone, so later updates glide from this distance back to it. Eye and
    // axes also wait for the next Update.
    if (takeDistance)
        SetCurrentDistance(way.Length() * factor);
    float newPitch, newYaw;
    DirectionToAngles(way, newPitch, newYaw);
    pitch = roll = yaw = 0;
    AddAngles(newPitch, 0, newYaw);
    target = newTarget;
}

void NBaseCamera::MatchCamera(const NiCamera& camera)
{
    const NiPoint3 place = camera.GetWorldTranslate();
    // The target becomes the point where that camera's line of sight meets the terrain; without a
    // world it is the origin.
    const NiPoint3 ground =
        world ? world->GetPath().GetTerrainPicker().PickPoint(place, camera.GetWorldDirection()) : NiPoint3();
    LookAt(ground, place, true, 1, 0);
}

void NBaseCamera::AddPitchSegment(float radians, float seconds, int32_t easing)
{
    // Times are handed on as whole milliseconds, here and in the other segments: 0.25 seconds
    // become 250.
    pitchOffset.PushTarget(uint32_t(seconds * 1000), double(radians), easing);
}

void NBaseCamera::AddYawSegment(float radians, float seconds, int32_t easing)
{
    yawOffset.PushTarget(uint32_t(seconds * 1000), double(radians), easing);
}

void NBaseCamera::AddDistanceSegment(float value, float seconds, int32_t easing)
{
    distanceOffset.PushTarget(uint32_t(seconds * 1000), double(value), easing);
}

void NBaseCamera::AddHeightSegment(float height, float seconds, int32_t easing)
{
    heightOffset.PushTarget(uint32_t(seconds * 1000), double(height), easing);
}

void NBaseCamera::AddOffsetSegment(const NiPoint3& offset, float seconds, int32_t easing)
{
    for (int axis = 0; axis < 3; axis++)
        lookOffset[axis].PushTarget(uint32_t(seconds * 1000), double(offset[axis]), easing);
}

void NBaseCamera::StopOffsets()
{
    for (CDeltavalue* offset :
        { &pitchOffset, &yawOffset, &heightOffset, &distanceOffset, &lookOffset[0], &lookOffset[1], &lookOffset[2] })
        offset->Reset();
}

void NBaseCamera::UpdateAxes()
{
    // The offset is added to a copy, so the view returns to its own pitch when the offset ends.
    // The limits hold for the sum.
    const float p = std::clamp(pitch + float(pitchOffset.Update()), lowestPitch, highestPitch);
    const float y = yaw + float(yawOffset.Update());
    forward = { std::sin(y) * std::cos(p), std::cos(y) * std::cos(p), -std::sin(p) };
    right = forward.Cross({ 0, 0, 1 }).Unit();
    up = right.Cross(forward);
}

void NBaseCamera::UpdateZoom()
{
    const float way = zoomTarget - distance;
    const float speed = std::abs(way) > slowZoomDistance ? std::cos(halfFov) * autoZoomSpeed : slowZoomSpeed;
    // The most the distance may change in this frame. With a frame speed of 0.1, zoom speed 4 and
    // half angle 40°, this is 0.1 × 3.06 × 0.87, about 0.27. The clamp below ends exactly on the
    // target, without overshooting.
    const float step = frameSpeed * speed * (kPi / 2 - halfFov);
    SetCurrentDistance(distance + std::clamp(way, -step, step));
}

void NBaseCamera::PlaceCamera(const NiPoint3& look, float time)
{
    active->SetRotate(NiMatrix3::FromColumns(forward, up, right));
    active->SetTranslate(eye);
    active->Update(time);
    // The eye may have been lifted off the line along forward, so the camera is turned to the
    // point once more.
    active->LookAt(look, up);
}

void NBaseCamera::UpdateFree(float time)
{
    UpdateAxes();
    UpdateZoom();
    const float lift = GetTargetHeightOffset() + float(heightOffset.Update());
    float ground;
    // Where no ground is known, the target keeps its height and the lift does not raise it.
    if (GetGroundHeight(target.x, target.y, ground))
        target.z = ground + lift;
    const NiPoint3 look = target + NiPoint3{ float(lookOffset[0].Update()), float(lookOffset[1].Update()),
        float(lookOffset[2].Update()) };
    eye = look - forward * (distance + float(distanceOffset.Update()));
    // Keeps the eye at least 0.7 of the lift above the ground, which is 0.7 with the default
    // target height of 2.
    if (GetGroundHeight(eye.x, eye.y, ground))
        eye.z = std::max(eye.z, ground + 0.7f * lift);
    PlaceCamera(look, time);
}

float NBaseCamera::FindObstacle(const NiPoint3& look)
{
    const NiPoint3 way = (eye - look).Unit();
    // Needs a world; UpdateFollow turns to the free mode without one. The first scene with a hit
    // decides, even if that hit is then left out for its distance.
    for (NiNode* scene : { world->GetTerrain().GetDoodadGroupRoot(), world->GetDoodads().GetRootNode() })
    {
        obstaclePick.SetTarget(scene);
        const bool hit = scene && obstaclePick.PickObjects(look, way) && !obstaclePick.GetResults().empty();
        const float found = hit ? obstaclePick.GetResults().front().distance : FLT_MAX;
        // Results and target are dropped each time, so the pick keeps nothing of the scene until
        // the next frame.
        obstaclePick.ClearResults();
        obstaclePick.SetTarget(nullptr);
        // The limit is the distance last chosen by Zoom or Reset; hits beyond it, or closer than
        // the nearest distance, do not pull the camera in.
        if (hit)
            return found >= nearest && found <= obstacleLimit && found <= farthest ? found : FLT_MAX;
    }
    return FLT_MAX;
}

void NBaseCamera::UpdateFollow(float time)
{
    if (!world)
        return UpdateFree(time);
    UpdateAxes();
    UpdateZoom();
    const NiPoint3 offset{ float(lookOffset[0].Update()), float(lookOffset[1].Update()),
        float(lookOffset[2].Update()) };
    float ground;
    if (GetGroundHeight(target.x + offset.x, target.y + offset.y, ground))
        target.z = ground + GetTargetHeightOffset() + float(heightOffset.Update()) + offset.z;
    const NiPoint3 look = target + offset;
    const float extra = float(distanceOffset.Update());
    eye = look - forward * (distance + extra);

    if (const float obstacle = FindObstacle(look); obstacle < distance)
    {
        // Comes closer at once, while the zoom target stays, so UpdateZoom glides out again when
        // the way is clear.
        SetCurrentDistance(obstacle);
        eye = look - forward * (distance + extra);
    }
    const NiPoint3 hill = world->GetPath().GetTerrainPicker().PickPoint(look, -forward);
    // A point at the origin stands for no hit. The way is compared with the distance after any
    // obstacle has shortened it, so the nearer of the two counts.
    if (const float way = (hill - look).Length(); hill != NiPoint3() && way < distance)
    {
        SetCurrentDistance(way);
        eye = hill + NiPoint3{ 0, 0, 0.1f };
    }
    PlaceCamera(look, time);
}

void NBaseCamera::Update(float time, bool force)
{
    // Comes first because both the zoom and Move use it.
    frameSpeed = moveSpeed * GetFrameClock().GetFrameDelta();
    // A camera taken from a scene is moved by others and only brought up to date, unless force is
    // set.
    if (active != own && !force)
        active->Update(time);
    else if (mode == kFreeMode)
        UpdateFree(time);
    else if (mode == kFollowMode)
        UpdateFollow(time);
    if (world)
        world->SetViewPoint(target.x + float(lookOffset[0].GetCurrent()), target.y + float(lookOffset[1].GetCurrent()));
}
