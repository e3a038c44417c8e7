/*
 * Gives the class and the free lookup by key bodies that ignore their arguments and hand a label
 * to NOT_BUILT. Where a result is due, the body returns what NOT_BUILT yields, so that one
 * expression has to convert to a pointer, an integer and a bool alike. No body reads a member or
 * calls another method here.
 */
#include "game/world/cltPersonIndunManagerClient.h"

#include "core/NotBuilt.h"

const PersonIndunTypeInfo* cltPersonIndunManagerClient::GetTypeInfo(int32_t) const
{
    return NOT_BUILT("get Type Info");
}
int32_t cltPersonIndunManagerClient::FindTypeInfoByName(const char16_t*) const
{
    return NOT_BUILT("find Type Info By Name");
}
int32_t cltPersonIndunManagerClient::FindTypeInfoByDungeon(int32_t) const
{
    return NOT_BUILT("find Type Info By Dungeon");
}
void cltPersonIndunManagerClient::RestartTimer(uint32_t) { NOT_BUILT("restart Timer"); }
void cltPersonIndunManagerClient::SetProgress(int32_t) { NOT_BUILT("set Progress"); }
bool cltPersonIndunManagerClient::IsInDungeon() const { return NOT_BUILT("is In Dungeon"); }
void cltPersonIndunManagerClient::RequestWarp() { NOT_BUILT("request Warp"); }
void cltPersonIndunManagerClient::RequestGiveUp() { NOT_BUILT("request Give Up"); }
void cltPersonIndunManagerClient::RequestUseStone() { NOT_BUILT("request Use Stone"); }
void cltPersonIndunManagerClient::RequestRankInfo(int32_t, int32_t, int32_t) { NOT_BUILT("request Rank Info"); }
void cltPersonIndunManagerClient::WarpToEntrance() { NOT_BUILT("warp To Entrance"); }
void cltPersonIndunManagerClient::OnPersonIndunEvent(int32_t) { NOT_BUILT("on Person Indun Event"); }
// This label describes the data instead of repeating the function's name, so a search for the name
// does not find the text.
int32_t FindPersonIndunIndex(const char16_t*) { return NOT_BUILT("names of the persons' dungeons"); }
