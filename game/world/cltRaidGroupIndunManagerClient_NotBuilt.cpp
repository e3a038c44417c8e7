/*
 * Gives the methods bodies that ignore their arguments and hand a label to NOT_BUILT. The lookups
 * and IsInDungeon return what it yields, converted to their own type, while the others drop it. No
 * slot is checked or stored here.
 */
#include "game/world/cltRaidGroupIndunManagerClient.h"

#include "core/NotBuilt.h"

const RaidGroupIndunTypeInfo* cltRaidGroupIndunManagerClient::GetTypeInfo(int32_t) const
{
    return NOT_BUILT("get Type Info");
}
int32_t cltRaidGroupIndunManagerClient::FindTypeInfoByName(const char16_t*) const
{
    return NOT_BUILT("find Type Info By Name");
}
void cltRaidGroupIndunManagerClient::SetProgress(int32_t, int32_t) { NOT_BUILT("set Progress"); }
bool cltRaidGroupIndunManagerClient::IsInDungeon() const { return NOT_BUILT("is In Dungeon"); }
void cltRaidGroupIndunManagerClient::RequestWarp(int32_t) { NOT_BUILT("request Warp"); }
void cltRaidGroupIndunManagerClient::RequestGiveUp(int32_t) { NOT_BUILT("request Give Up"); }
void cltRaidGroupIndunManagerClient::WarpToEntrance(int32_t) { NOT_BUILT("warp To Entrance"); }
