// The characters that events bring, 1..1199.
#pragma once

#include <cstdint>

// Records and slots are handled by pointer here, so code that reads their fields needs the full
// types as well.
struct EventCharRecord;
struct EventCharSlot;

class cltEventCharManager
{
public:
    EventCharRecord* GetEventChar(int32_t number);
    EventCharSlot* GetSlot(EventCharRecord* record, int32_t slot);
    bool HasSlotKind(const EventCharRecord* record, int32_t kind) const;
    bool RecordHasFlag(const EventCharRecord* record, uint32_t flag) const;
};
