#include "client/present/NCameraControl.h"

#include "core/NotBuilt.h"

void NCameraControl::Action() { NOT_BUILT("action"); }

void NCameraControl::EndCameraWork() { NOT_BUILT("end camera work"); }

void NCameraControl::EndMode() { NOT_BUILT("end mode"); }

bool NCameraControl::SetCameraNpc(Char3DKey, int32_t, bool) { return NOT_BUILT("set camera npc"); }

void NCameraControl::SaveCamera() { NOT_BUILT("save camera"); }

void NCameraControl::RestoreCamera() { NOT_BUILT("restore camera"); }

void NCameraControl::SetBattleCameraPosition(uint32_t) { NOT_BUILT("set battle camera position"); }

void NCameraControl::ApplyCameraRecord(const CameraRecord&) { NOT_BUILT("apply camera record"); }

void NCameraControl::SetDoodadCamera(int16_t, int16_t) { NOT_BUILT("set doodad camera"); }

void NCameraControl::SetEventCamera(const char*, Char3DKey) { NOT_BUILT("set event camera"); }

void NCameraControl::UseCameraNode(NiAVObject*) { NOT_BUILT("use camera node"); }

void NCameraControl::UseOwnCamera() { NOT_BUILT("use own camera"); }

void NCameraControl::StartFaceBetween(Char3DKey, Char3DKey, int32_t, int32_t, float)
{
    NOT_BUILT("start face between");
}

void NCameraControl::StartTween(const CameraState&, const CameraState&, int32_t) { NOT_BUILT("start tween"); }

void NCameraControl::StartPresetMove(int32_t, int32_t, int32_t, Char3DKey, bool) { NOT_BUILT("start preset move"); }

void NCameraControl::StartPresetTurn(int32_t, int32_t, int32_t, Char3DKey, bool) { NOT_BUILT("start preset turn"); }

void NCameraControl::StartOrbit(Char3DKey, int32_t, int32_t, int32_t) { NOT_BUILT("start orbit"); }

void NCameraControl::StartTargetMove(float, float, float, int32_t, int32_t) { NOT_BUILT("start target move"); }

void NCameraControl::StartFullTurn() { NOT_BUILT("start full turn"); }

void NCameraControl::StartSway() { NOT_BUILT("start sway"); }

void NCameraControl::StartProduction(Char3DKey, int32_t) { NOT_BUILT("start production"); }

int32_t NCameraControl::StartWorkOn(Char3DKey, int32_t, int32_t, int32_t) { return NOT_BUILT("start work on"); }

void NCameraControl::SetInterfaceHidden(bool) { NOT_BUILT("set interface hidden"); }
