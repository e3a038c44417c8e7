/*
 * Checks no condition and writes no text: each body only calls NOT_BUILT, leaving result, location
 * and buffer untouched by its own code.
 */
#include "game/item/UseCondition.h"

#include "core/NotBuilt.h"

bool UseCondition::Check(int32_t, int32_t, const cltPersonInfoChild&, int32_t, int32_t, cltServerResponseValue&) const
{
    return NOT_BUILT("check");
}
bool UseCondition::CheckRequiredItem(const cltPersonInfoChild&, cltServerResponseValue&, ItemLocation*) const
{
    return NOT_BUILT("check required item");
}
bool UseCondition::AppendText(char16_t, char16_t (&)[1024]) const { return NOT_BUILT("append text"); }
