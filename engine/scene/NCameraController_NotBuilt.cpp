/*
 * Passes calls of the camera controller to NOT_BUILT, each with its own name; link either these or
 * the real bodies, not both.
 */
#include "core/NotBuilt.h"
#include "engine/scene/NCameraController.h"

void NCameraController::SetDistance(float) { NOT_BUILT("NCameraController::SetDistance"); }
void NCameraController::Reset(const NiPoint3&, const NiPoint3&, float) { NOT_BUILT("NCameraController::Reset"); }
void NCameraController::StartShake(int32_t, float) { NOT_BUILT("NCameraController::StartShake"); }
void NCameraController::SetListener(NiAudioListener*) { NOT_BUILT("NCameraController::SetListener"); }
