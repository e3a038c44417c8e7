/*
 * Answers brightness and contrast calls through NOT_BUILT and stores no value. Create keeps no
 * object for GetInstance, which returns NOT_BUILT's result as a pointer.
 */
#include "client/present/NColorCorrection.h"

#include "core/NotBuilt.h"

void NColorCorrection::Create() { NOT_BUILT("create"); }

void NColorCorrection::Destroy() { NOT_BUILT("destroy"); }

NColorCorrection* NColorCorrection::GetInstance() { return NOT_BUILT("get instance"); }

void NColorCorrection::SetBrightness(float) { NOT_BUILT("set brightness"); }

void NColorCorrection::SetContrast(float) { NOT_BUILT("set contrast"); }

// Writes through neither pointer, as does GetContrastRange, so the caller's two variables keep
// what they held.
void NColorCorrection::GetBrightnessRange(float*, float*) const { NOT_BUILT("get brightness range"); }

void NColorCorrection::GetContrastRange(float*, float*) const { NOT_BUILT("get contrast range"); }

void NColorCorrection::Reset() { NOT_BUILT("reset"); }

void NColorCorrection::Suspend() { NOT_BUILT("suspend"); }

void NColorCorrection::Resume() { NOT_BUILT("resume"); }
