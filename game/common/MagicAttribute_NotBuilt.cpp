/*
 * Supplies the value formulas of MagicAttribute as bodies that ignore level, power and all other
 * arguments. NOT_BUILT's result must convert to int32_t, float and the Split structure alike.
 */
#include "core/NotBuilt.h"
#include "game/common/MagicAttribute.h"

int32_t MagicAttribute::GetGrowth(int32_t, int32_t, int32_t) const { return NOT_BUILT("values of magic"); }

int32_t MagicAttribute::GetLevelValue(int32_t) const { return NOT_BUILT("values of magic"); }

int32_t MagicAttribute::GetPowerValue(int32_t, int32_t, int32_t, int32_t) const { return NOT_BUILT("values of magic"); }

float MagicAttribute::GetRateValue(int32_t, int32_t, int32_t) const { return NOT_BUILT("values of magic"); }

MagicAttribute::Split MagicAttribute::GetPowerValue2(int32_t, int32_t, int32_t, int32_t) const
{
    // Split is returned by value, so this conversion has to build a whole structure, not a single
    // number.
    return NOT_BUILT("values of magic");
}

MagicAttribute::Split MagicAttribute::GetValue63(int32_t, int32_t, int32_t) const
{
    return NOT_BUILT("values of magic");
}

int32_t MagicAttribute::GetValue65(int32_t, int32_t) const { return NOT_BUILT("values of magic"); }

int32_t MagicAttribute::GetValue93(int32_t, int32_t) const { return NOT_BUILT("values of magic"); }
