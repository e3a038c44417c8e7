/*
 * Bodies for the switch table, each passing a text to NOT_BUILT. Apart from SetAll they return its
 * result, so it must convert to bool, int32_t and a pointer to text. No argument is read, and the
 * lookups are const.
 */
#include "client/managers/cltEventSwitchTable.h"

#include "core/NotBuilt.h"

void cltEventSwitchTable::SetAll(const cltMsg&) { NOT_BUILT("set all"); }

bool cltEventSwitchTable::IsEventOn(int32_t, int32_t) const { return NOT_BUILT("is event on"); }

bool cltEventSwitchTable::IsKindOn(int32_t) const { return NOT_BUILT("is kind on"); }

int32_t cltEventSwitchTable::FindEvent(int32_t, int32_t) const { return NOT_BUILT("find event"); }

const char16_t* cltEventSwitchTable::GetText(int32_t) const { return NOT_BUILT("get text"); }

const char16_t* cltEventSwitchTable::GetTextAt(int32_t, int32_t) const { return NOT_BUILT("get text at"); }

bool cltEventSwitchTable::EndsToday(int32_t) const { return NOT_BUILT("ends today"); }

int32_t cltEventSwitchTable::GetLowestLevel(int32_t) const { return NOT_BUILT("get lowest level"); }

int32_t cltEventSwitchTable::GetPercent(int32_t) const { return NOT_BUILT("get percent"); }
