/*
 * Bodies for the mission manager, each of which passes a text describing the call to NOT_BUILT.
 * Methods with a result return what NOT_BUILT yields, as bool or int32_t. No body reads its
 * arguments or touches the two maps of the class.
 */
#include "client/managers/cltDailyMissionManagerClient.h"

#include "core/NotBuilt.h"

void cltDailyMissionManagerClient::OnDailyMission(int32_t, int32_t, const MissionProgress&)
{
    NOT_BUILT("on daily mission");
}

void cltDailyMissionManagerClient::RequestHandIn(int32_t) { NOT_BUILT("request hand in"); }

void cltDailyMissionManagerClient::CheckAnswer(int32_t, const char16_t*) { NOT_BUILT("check answer"); }

void cltDailyMissionManagerClient::CheckWill() { NOT_BUILT("check will"); }

void cltDailyMissionManagerClient::CheckSummon(int32_t) { NOT_BUILT("check summon"); }

int32_t cltDailyMissionManagerClient::FindMissionId(int32_t, int32_t) const { return NOT_BUILT("find mission id"); }

// The buffer has no name here, so nothing is written to it, whatever is returned. The same holds
// for the description and the progress text.
bool cltDailyMissionManagerClient::GetName(int32_t, char16_t*, int32_t) const { return NOT_BUILT("get name"); }

bool cltDailyMissionManagerClient::GetDescription(int32_t, char16_t*, int32_t) const
{
    return NOT_BUILT("get description");
}

bool cltDailyMissionManagerClient::GetProgressText(int32_t, char16_t*, int32_t) const
{
    return NOT_BUILT("get progress text");
}

int32_t cltDailyMissionManagerClient::GetRequired(int32_t) const { return NOT_BUILT("get required"); }

int32_t cltDailyMissionManagerClient::GetCurrent(int32_t) const { return NOT_BUILT("get current"); }

void cltDailyMissionManagerClient::SetPeriod(int32_t, int32_t, int64_t, int64_t) { NOT_BUILT("set period"); }
