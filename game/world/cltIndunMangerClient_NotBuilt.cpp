#include "game/world/cltIndunMangerClient.h"

#include "core/NotBuilt.h"

int32_t cltIndunMangerClient::GetIndunMonsterKinds(int32_t, int32_t*, int32_t*, int32_t) const
{
    return NOT_BUILT("get Indun Monster Kinds");
}
int32_t cltIndunMangerClient::GetKindPositions(int32_t, int32_t, QuestLocation*, int32_t) const
{
    return NOT_BUILT("get Kind Positions");
}
int32_t cltIndunMangerClient::FindMonsterLocations(int32_t, QuestLocation*, int32_t) const
{
    return NOT_BUILT("find Monster Locations");
}
void cltIndunMangerClient::ApplyIndunTime(int32_t, const IndunTimeRecord*) { NOT_BUILT("apply Indun Time"); }
void cltIndunMangerClient::RequestIndunTime() { NOT_BUILT("request Indun Time"); }
void cltIndunMangerClient::FormatIndunTime(uint32_t, char16_t*, int32_t) const { NOT_BUILT("format Indun Time"); }
void cltIndunMangerClient::CreateIndunSuccess(const char16_t*) { NOT_BUILT("create Indun Success"); }
cltRaidGroupIndunManagerClient* cltIndunMangerClient::GetRaidGroupManager() const
{
    return NOT_BUILT("get Raid Group Manager");
}
int32_t GetIndunKindByName(const char16_t*) { return NOT_BUILT("get Indun Kind By Name"); }
int32_t FindIndunIndexByName(const char16_t*) { return NOT_BUILT("find Indun Index By Name"); }
void cltIndunMangerClient::AddDungeonNPCLocations(cltNPCManagerClient&) const { NOT_BUILT("who lives in dungeons"); }
