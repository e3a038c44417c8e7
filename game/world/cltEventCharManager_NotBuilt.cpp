/*
 * Each method is one labelled NOT_BUILT call whose value it returns. Numbers, kinds and flags are
 * not read, and a record passed in is not dereferenced.
 */
#include "game/world/cltEventCharManager.h"

#include "core/NotBuilt.h"

EventCharRecord* cltEventCharManager::GetEventChar(int32_t) { return NOT_BUILT("get Event Char"); }
EventCharSlot* cltEventCharManager::GetSlot(EventCharRecord*, int32_t) { return NOT_BUILT("get Slot"); }
bool cltEventCharManager::HasSlotKind(const EventCharRecord*, int32_t) const { return NOT_BUILT("has Slot Kind"); }
bool cltEventCharManager::RecordHasFlag(const EventCharRecord*, uint32_t) const { return NOT_BUILT("record Has Flag"); }
