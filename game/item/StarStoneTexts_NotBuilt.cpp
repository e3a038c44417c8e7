#include "core/NotBuilt.h"
#include "game/item/StarStoneTexts.h"

int32_t GetStarStoneOptionAmount(const cltItem&, int32_t) { return NOT_BUILT("GetStarStoneOptionAmount"); }
int32_t GetStarStoneOptionTextId(int32_t) { return NOT_BUILT("GetStarStoneOptionTextId"); }
void MakeStarStoneOptionText(const int32_t*, char16_t*, int32_t, bool, const cltItem&)
{
    NOT_BUILT("MakeStarStoneOptionText");
}
bool MakeSocketText(const cltItem&, char16_t*, int32_t, bool) { return NOT_BUILT("MakeSocketText"); }
int32_t ApplyStarStoneBonus(const cltItem&, int32_t, int32_t, int32_t, int32_t)
{
    return NOT_BUILT("ApplyStarStoneBonus");
}
float GetBalanceScale(int32_t) { return NOT_BUILT("GetBalanceScale"); }
