/*
 * Gives each NBaseCamera member listed here a body that only hands its own qualified name to
 * NOT_BUILT, so that callers link. The bodies touch no camera state themselves, and the parameters
 * stay unnamed because nothing uses them. The members with a result return what NOT_BUILT yields,
 * which must therefore convert to float, bool and NiCamera* alike. When a member gets a real
 * definition in another source file, its line here has to go, since two definitions of one
 * non-inline function break the link.
 */
#include "core/NotBuilt.h"
#include "engine/world/NBaseCamera.h"

float NBaseCamera::GetYaw() { return NOT_BUILT("NBaseCamera::GetYaw"); }
void NBaseCamera::SetYaw(float) { NOT_BUILT("NBaseCamera::SetYaw"); }
float NBaseCamera::GetPitch() { return NOT_BUILT("NBaseCamera::GetPitch"); }
void NBaseCamera::SetPitch(float) { NOT_BUILT("NBaseCamera::SetPitch"); }
void NBaseCamera::SetFovDegrees(float) { NOT_BUILT("NBaseCamera::SetFovDegrees"); }
void NBaseCamera::SetFov(float) { NOT_BUILT("NBaseCamera::SetFov"); }
float NBaseCamera::GetFieldOfView() { return NOT_BUILT("NBaseCamera::GetFieldOfView"); }
void NBaseCamera::Update(float, bool) { NOT_BUILT("NBaseCamera::Update"); }
void NBaseCamera::Move(int32_t, float) { NOT_BUILT("NBaseCamera::Move"); }
void NBaseCamera::Rotate(int32_t, float) { NOT_BUILT("NBaseCamera::Rotate"); }
void NBaseCamera::Zoom(float) { NOT_BUILT("NBaseCamera::Zoom"); }
void NBaseCamera::SetZoomTarget(float) { NOT_BUILT("NBaseCamera::SetZoomTarget"); }
void NBaseCamera::SetTarget(const NiPoint3&) { NOT_BUILT("NBaseCamera::SetTarget"); }
void NBaseCamera::SetView(const NiPoint3&, const NiPoint3&, float) { NOT_BUILT("NBaseCamera::SetView"); }
void NBaseCamera::LookAt(const NiPoint3&, const NiPoint3&, bool, float, int32_t) { NOT_BUILT("NBaseCamera::LookAt"); }
void NBaseCamera::MatchCamera(NiCamera*) { NOT_BUILT("NBaseCamera::MatchCamera"); }
void NBaseCamera::SetMode(int32_t) { NOT_BUILT("NBaseCamera::SetMode"); }
void NBaseCamera::SetDistanceLimits(float, float) { NOT_BUILT("NBaseCamera::SetDistanceLimits"); }
void NBaseCamera::SetPitchLimits(float, float) { NOT_BUILT("NBaseCamera::SetPitchLimits"); }
void NBaseCamera::SetNearPlane(float) { NOT_BUILT("NBaseCamera::SetNearPlane"); }
void NBaseCamera::SetFarPlane(float) { NOT_BUILT("NBaseCamera::SetFarPlane"); }
void NBaseCamera::UpdateAspect(const Rect&) { NOT_BUILT("NBaseCamera::UpdateAspect"); }
void NBaseCamera::SetTerrainExtents(float, float, float, float) { NOT_BUILT("NBaseCamera::SetTerrainExtents"); }
// The point comes by reference but has no name here, so this body cannot change the caller's
// value; only the bool answer is produced.
bool NBaseCamera::ClampToBounds(NiPoint3&) { return NOT_BUILT("NBaseCamera::ClampToBounds"); }
NiCamera* NBaseCamera::GetCamera() { return NOT_BUILT("NBaseCamera::GetCamera"); }
void NBaseCamera::UseCamera(NiCamera*) { NOT_BUILT("NBaseCamera::UseCamera"); }
void NBaseCamera::UseOwnCamera() { NOT_BUILT("NBaseCamera::UseOwnCamera"); }
