/*
 * Passes the name of each method to NOT_BUILT and leaves the arguments unused.
 */
#include "core/NotBuilt.h"
#include "engine/scene/DayLight.h"

void DayLight::SetDayLength(int32_t) { NOT_BUILT("DayLight::SetDayLength"); }
void DayLight::SetTime(int32_t, int32_t) { NOT_BUILT("DayLight::SetTime"); }
void DayLight::Update(float) { NOT_BUILT("DayLight::Update"); }
