/*
 * Every function here only passes a description of itself to NOT_BUILT. The text buffers are not
 * written by these bodies, and the numeric results are whatever NOT_BUILT converts to, not
 * anything worked out from the item.
 */
#include "game/item/StarStoneTexts.h"

#include "core/NotBuilt.h"

int32_t GetStarStoneOptionAmount(const cltItem&, int32_t) { return NOT_BUILT("get star stone option amount"); }
int32_t GetStarStoneOptionTextId(int32_t) { return NOT_BUILT("get star stone option text id"); }
void MakeStarStoneOptionText(const int32_t*, char16_t*, int32_t, bool, const cltItem&)
{
    NOT_BUILT("make star stone option text");
}
bool MakeSocketText(const cltItem&, char16_t*, int32_t, bool) { return NOT_BUILT("make socket text"); }
int32_t ApplyStarStoneBonus(const cltItem&, int32_t, int32_t, int32_t, int32_t)
{
    return NOT_BUILT("apply star stone bonus");
}
float GetBalanceScale(int32_t) { return NOT_BUILT("get balance scale"); }
