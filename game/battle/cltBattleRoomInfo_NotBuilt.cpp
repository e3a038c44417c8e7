/*
 * Each function body here does nothing but call NOT_BUILT with a short text that names the
 * function, so no state of a room is read or changed. Where a result is due, the function hands on
 * what NOT_BUILT gives, which therefore has to convert to bool, to int32_t and to a pointer alike.
 * The parameters have no names because none of them is used.
 */
#include "game/battle/cltBattleRoomInfo.h"

#include "core/NotBuilt.h"

// The constructor in the header calls Init, so merely making a room, even a default one, leads to
// this call.
void cltBattleRoomInfo::Init(int32_t, const cltBattleRoomSettings&) { NOT_BUILT("init"); }
int32_t cltBattleRoomInfo::AddParticipant(const BattleJoinRequest&, int32_t, int32_t)
{
    return NOT_BUILT("add participant");
}
bool cltBattleRoomInfo::RemoveParticipant(int32_t) { return NOT_BUILT("remove participant"); }
bool cltBattleRoomInfo::RemoveSpectator(int32_t) { return NOT_BUILT("remove spectator"); }
int32_t cltBattleRoomInfo::GetCharTeam(int32_t) const { return NOT_BUILT("get char team"); }
bool cltBattleRoomInfo::IsSameTeam(int32_t, int32_t) const { return NOT_BUILT("is same team"); }
bool cltBattleRoomInfo::IsParticipant(int32_t) const { return NOT_BUILT("is participant"); }
int32_t cltBattleRoomInfo::FindParticipant(int32_t) const { return NOT_BUILT("find participant"); }
bool cltBattleRoomInfo::IsCharTurn(int32_t) const { return NOT_BUILT("is char turn"); }
int32_t cltBattleRoomInfo::CountTeamMembers(int32_t) const { return NOT_BUILT("count team members"); }
int32_t cltBattleRoomInfo::CountCharTeamMembers(int32_t) const { return NOT_BUILT("count char team members"); }
int32_t cltBattleRoomInfo::GetTurnTimeLimit() const { return NOT_BUILT("get turn time limit"); }
int32_t cltBattleRoomInfo::GetTurnTimeLeft() const { return NOT_BUILT("get turn time left"); }
// The one place here where the result of NOT_BUILT has to become a pointer.
BattleSolState* cltBattleRoomInfo::GetBattleSol(int32_t, int32_t) { return NOT_BUILT("get battle sol"); }
// The text is taken as a reference to an array, so a buffer of any length other than 64 does not
// compile.
bool cltBattleRoomInfo::GetSideLeaderName(int32_t, char16_t (&)[64]) const { return NOT_BUILT("get side leader name"); }
bool cltBattleRoomInfo::HasLivingUserOnTeam(int32_t) const { return NOT_BUILT("has living user on team"); }
void cltBattleRoomInfo::NoteParticipantKind(int32_t, int32_t, int32_t) { NOT_BUILT("note participant kind"); }
bool cltBattleRoomInfo::IsSolBattleMarkSet(int32_t, int32_t) const { return NOT_BUILT("is sol battle mark set"); }
bool cltBattleRoomInfo::IsKindInGroupA() const { return NOT_BUILT("is kind in group a"); }
bool cltBattleRoomInfo::IsKindInGroupB() const { return NOT_BUILT("is kind in group b"); }
bool cltBattleRoomInfo::IsKindInGroupC() const { return NOT_BUILT("is kind in group c"); }
bool cltBattleRoomInfo::IsActionAllowed(int32_t, int32_t) const { return NOT_BUILT("is action allowed"); }
void cltBattleRoomInfo::SetLastMagicChange(int32_t, int32_t, int32_t, int32_t, int32_t)
{
    NOT_BUILT("set last magic change");
}
bool cltBattleRoomInfo::IsProperTargetForMagic(int32_t, int32_t, int32_t, int32_t, int32_t) const
{
    return NOT_BUILT("is proper target for magic");
}
int32_t cltBattleRoomInfo::FindRandomMagicTargetChar(int32_t, int32_t) const
{
    return NOT_BUILT("find random magic target char");
}
void cltBattleRoomInfo::SetTurnState(int32_t, int32_t, uint32_t) { NOT_BUILT("set turn state"); }
int32_t cltBattleRoomInfo::GetParticipantId(int32_t) const { return NOT_BUILT("get participant id"); }
int32_t cltBattleRoomInfo::GetSpectatorId(int32_t) const { return NOT_BUILT("get spectator id"); }
// A free function, not a member: it is given the squad member itself and needs no room.
bool CanActInBattle(const cltSolInfo&, int32_t) { return NOT_BUILT("can act in battle"); }
