/*
 * Gives the seal list's methods bodies that read and change no entries: each only passes a short
 * text to NOT_BUILT and returns what that yields.
 */
#include "game/item/cltItemUniqueList.h"

#include "core/NotBuilt.h"

void cltItemUniqueList::Set(const Entry*, int32_t, bool) { NOT_BUILT("set"); }
bool cltItemUniqueList::Accepts(int32_t) const { return NOT_BUILT("accepts"); }
int32_t cltItemUniqueList::GetSealMaterial(int32_t) const { return NOT_BUILT("get seal material"); }
int32_t cltItemUniqueList::GetSealCount(int32_t) const { return NOT_BUILT("get seal count"); }
ItemSearchResult cltItemUniqueList::FindSealMaterial(int32_t, int32_t*) const
{
    return NOT_BUILT("find seal material");
}
