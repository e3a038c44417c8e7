/*
 * The body only reports its name through NOT_BUILT and reads nothing.
 */
#include "core/NotBuilt.h"
#include "dialogs/housing/CFHouseStewardDecoGoodEye.h"

void CFHouseStewardDecoGoodEye::SetGoodEyeList(const int16_t*)
{
    NOT_BUILT("CFHouseStewardDecoGoodEye::SetGoodEyeList");
}
