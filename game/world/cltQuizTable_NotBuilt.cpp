/*
 * Each of the three methods ignores its arguments and returns what NOT_BUILT yields, be it a
 * number or a pointer to text.
 */
#include "game/world/cltQuizTable.h"

#include "core/NotBuilt.h"

int32_t cltQuizTable::DrawQuestion(int32_t, int32_t) { return NOT_BUILT("draw Question"); }
const char16_t* cltQuizTable::GetQuestion(int32_t) const { return NOT_BUILT("get Question"); }
int32_t cltQuizTable::GetAnswer(int32_t) const { return NOT_BUILT("get Answer"); }
