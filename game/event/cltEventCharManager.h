// The squads that events bring, 1..1199: for tournaments, quests, tutorials, stories and rentals.
#pragma once

#include "game/event/EventCharRecord.h"

#include <map>
#include <string>
#include <string_view>
#include <vector>

class cltSolInfo;

class cltEventCharManager
{
public:
    static constexpr int32_t kRecords = 1200; // 0 is never used

    cltEventCharManager(); // reads the file

    EventCharRecord* GetEventChar(int32_t number); // null for an unused one, too
    const EventCharRecord* GetEventChar(int32_t number) const
    {
        return const_cast<cltEventCharManager*>(this)->GetEventChar(number);
    }
    EventCharSlot* GetSlot(EventCharRecord* record, int32_t slot) const;
    bool HasSlotKind(const EventCharRecord* record, int32_t kind) const { return record && record->HasSlotKind(kind); }
    std::vector<int32_t> GetRecordsWithFlag(EventCharFlag flag) const;

    bool AddRecord(std::string_view name); // at the first free place
    bool DeleteRecord(int32_t number);
    bool SetName(int32_t number, std::string_view name);

    // A mercenary as the member of that place. A forced level, above 0, comes with the kind's own weapon.
    bool MakeSolFromSlot(
        int32_t number, int32_t slot, cltSolInfo& sol, int32_t forcedLevel = 0, bool forceDefaults = false);

    bool LoadFile(std::u16string_view path);
    bool SaveFile(std::u16string_view path);

    static EventCharFlag GetFlagByName(std::string_view name); // "TOURNAMENT" in any letter case; none
    static const char* GetFlagName(int32_t position);          // 0..27, null

private:
    std::vector<EventCharRecord> records;
    std::map<int32_t, std::string> unread; // as the file has them: squads with kinds that this edition lacks
};
