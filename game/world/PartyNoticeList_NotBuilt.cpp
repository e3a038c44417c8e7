/*
 * Answers the notice queries and the two text lookups with NOT_BUILT, whose result must convert to
 * bool, int32_t and a text pointer.
 */
#include "game/world/PartyNoticeList.h"

#include "core/NotBuilt.h"

bool PartyNoticeList::Contains(int32_t) const { return NOT_BUILT("contains"); }
int32_t PartyNoticeList::GetCount() const { return NOT_BUILT("get Count"); }
const char16_t* GetKindTitleText(int32_t) { return NOT_BUILT("get Kind Title Text"); }
const char16_t* GetKindDescriptionText(int32_t) { return NOT_BUILT("get Kind Description Text"); }
