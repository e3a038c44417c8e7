/*
 * Stubs for the collection books: each hands its name to NOT_BUILT, and the four with a result
 * return what that yields, whatever book or entry is asked for.
 */
#include "game/char/cltDictionaryBook.h"

#include "core/NotBuilt.h"

bool cltDictionaryBook::IsRegistered(int32_t, int32_t) const { return NOT_BUILT("is registered"); }
int32_t cltDictionaryBook::GetCount(int32_t, int32_t) const { return NOT_BUILT("get count"); }
void cltDictionaryBook::SetWord(int32_t, uint32_t, uint32_t, int32_t, int32_t) { NOT_BUILT("set word"); }
bool cltDictionaryBook::CanRegister(int32_t, int32_t, int16_t, int32_t, bool) const
{
    return NOT_BUILT("can register");
}
int32_t cltDictionaryBook::CountRegistered(int32_t) const { return NOT_BUILT("count registered"); }
