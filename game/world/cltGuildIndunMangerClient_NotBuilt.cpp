/*
 * Gives the guild dungeon queries, requests and event handler bodies that consist of one NOT_BUILT
 * call each. The queries return what the macro yields, the requests and the event handler return
 * nothing. No argument is read and no state is kept, so the order in which these are called makes
 * no difference here.
 */
#include "game/world/cltGuildIndunMangerClient.h"

#include "core/NotBuilt.h"

// The same macro also answers with numbers and bools below, so its result has to convert to each
// of these types.
GuildIndunGroup* cltGuildIndunMangerClient::GetIndunGroup(int32_t) { return NOT_BUILT("get Indun Group"); }
const char16_t* cltGuildIndunMangerClient::GetIndunGroupName(int32_t) const
{
    return NOT_BUILT("get Indun Group Name");
}
int32_t cltGuildIndunMangerClient::FindIndunGroupByName(const char16_t*) const
{
    return NOT_BUILT("find Indun Group By Name");
}
int32_t cltGuildIndunMangerClient::FindGroupOfDungeon(int32_t) const { return NOT_BUILT("find Group Of Dungeon"); }
int32_t cltGuildIndunMangerClient::GetAvalonDungeon() const { return NOT_BUILT("get Avalon Dungeon"); }
bool cltGuildIndunMangerClient::IsCharInAvalonDungeon(int32_t) const { return NOT_BUILT("is Char In Avalon Dungeon"); }
// Nothing is returned from here on until GetReservation, so the macro must also be valid as a
// plain statement.
void cltGuildIndunMangerClient::RequestWarp(int32_t) { NOT_BUILT("request Warp"); }
void cltGuildIndunMangerClient::RequestGiveUp(int32_t) { NOT_BUILT("request Give Up"); }
void cltGuildIndunMangerClient::RequestRankList(int32_t, int32_t, int32_t, int32_t) { NOT_BUILT("request Rank List"); }
void cltGuildIndunMangerClient::RequestRecord(int32_t) { NOT_BUILT("request Record"); }
void cltGuildIndunMangerClient::RequestMyRank(int32_t, int32_t) { NOT_BUILT("request My Rank"); }
void cltGuildIndunMangerClient::WarpToReservation(int32_t) { NOT_BUILT("warp To Reservation"); }
void cltGuildIndunMangerClient::OnGuildIndunEvent(int32_t, int32_t) { NOT_BUILT("on Guild Indun Event"); }
GuildIndunReservation* cltGuildIndunMangerClient::GetReservation(int32_t) { return NOT_BUILT("get Reservation"); }
