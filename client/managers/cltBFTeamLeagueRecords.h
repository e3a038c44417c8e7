// The team league of the battlefield: matches and records.
#pragma once

#include <cstdint>

// Hands out records and matches as read-only pointers, and takes the match list and both team
// names through setters.
class cltBFTeamLeagueRecords
{
public:
    // Only declared here, so users of this header alone can pass pointers but not read fields.
    struct Record;
    struct Match;

    const Record* GetRecentRecord(int32_t index) const;
    const Record* GetTotalRecord(int32_t index) const;
    const char16_t* GetRecordName(const Record* record, int32_t number) const;
    void SetMatchList(const void* list, int16_t count, int32_t value, uint8_t flag);
    void SetTeamNames(const char16_t* first, const char16_t* second, int16_t firstValue, int16_t secondValue);
    const Match* GetMatchList() const;
};
