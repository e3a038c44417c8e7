/*
 * Both methods only pass their names to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "engine/render/GrayScale.h"

void GrayScale::SetGrayBlend(float) { NOT_BUILT("GrayScale::SetGrayBlend"); }
void GrayScale::SetEnabled(bool) { NOT_BUILT("GrayScale::SetEnabled"); }
