/*
 * Each method only passes its label to NOT_BUILT, whose result must therefore convert to bool,
 * int32_t, float and a text pointer.
 */
#include "game/char/cltMonsterBook.h"

#include "core/NotBuilt.h"

bool cltMonsterBook::Test(int32_t, int32_t) const { return NOT_BUILT("test"); }
void cltMonsterBook::Set(int32_t, int32_t, bool) { NOT_BUILT("set"); }
int32_t cltMonsterBook::GetGrade(int32_t) const { return NOT_BUILT("get grade"); }
float cltMonsterBook::GetCompletion() const { return NOT_BUILT("get completion"); }
const char16_t* cltMonsterBook::GetListTitle(int32_t) const { return NOT_BUILT("get list title"); }
