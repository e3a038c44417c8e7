/*
 * Passes a label for each league method to NOT_BUILT and returns the result as a pointer where one
 * is declared.
 */
#include "client/managers/cltBFTeamLeagueRecords.h"

#include "core/NotBuilt.h"

// The return type needs the class name in front because it stands before the scope of the method
// begins; the parameters after it do not.
const cltBFTeamLeagueRecords::Record* cltBFTeamLeagueRecords::GetRecentRecord(int32_t) const
{
    return NOT_BUILT("get recent record");
}

const cltBFTeamLeagueRecords::Record* cltBFTeamLeagueRecords::GetTotalRecord(int32_t) const
{
    return NOT_BUILT("get total record");
}

const char16_t* cltBFTeamLeagueRecords::GetRecordName(const Record*, int32_t) const
{
    return NOT_BUILT("get record name");
}

void cltBFTeamLeagueRecords::SetMatchList(const void*, int16_t, int32_t, uint8_t) { NOT_BUILT("set match list"); }

void cltBFTeamLeagueRecords::SetTeamNames(const char16_t*, const char16_t*, int16_t, int16_t)
{
    NOT_BUILT("set team names");
}

const cltBFTeamLeagueRecords::Match* cltBFTeamLeagueRecords::GetMatchList() const
{
    return NOT_BUILT("get match list");
}
