/*
 * Stands in for the room's message handlers, player choices and questions with bodies that name
 * themselves to NOT_BUILT. No body reads or writes a member, so the order of the calls makes no
 * difference to the room: a message pushed, a battle started and a room closed leave it as it was.
 * Questions about kind, phase, team and time get what NOT_BUILT yields, so their answers do not
 * depend on any message that came before.
 */
#include "core/NotBuilt.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"

// The message is neither copied nor queued; it stays the caller's, and nothing of it is handled
// later.
void cltBattleFieldRoomInfoClient::PushMessage(const cltMsg&)
{
    NOT_BUILT("cltBattleFieldRoomInfoClient::PushMessage");
}
void cltBattleFieldRoomInfoClient::OnRoomStatus(const cltMsg&)
{
    NOT_BUILT("cltBattleFieldRoomInfoClient::OnRoomStatus");
}
void cltBattleFieldRoomInfoClient::OnBattleStart(const cltMsg&)
{
    NOT_BUILT("cltBattleFieldRoomInfoClient::OnBattleStart");
}
void cltBattleFieldRoomInfoClient::OnPlayerQuit(const cltMsg&)
{
    NOT_BUILT("cltBattleFieldRoomInfoClient::OnPlayerQuit");
}
// Has no result, so a caller cannot learn from it whether the player was in that room.
void cltBattleFieldRoomInfoClient::OnRoomClosed(const cltMsg&)
{
    NOT_BUILT("cltBattleFieldRoomInfoClient::OnRoomClosed");
}
void cltBattleFieldRoomInfoClient::OnCommander(const cltMsg&)
{
    NOT_BUILT("cltBattleFieldRoomInfoClient::OnCommander");
}
void cltBattleFieldRoomInfoClient::OnClimateInfo(const cltMsg&)
{
    NOT_BUILT("cltBattleFieldRoomInfoClient::OnClimateInfo");
}
void cltBattleFieldRoomInfoClient::OnCommanderFocus(const cltMsg&)
{
    NOT_BUILT("cltBattleFieldRoomInfoClient::OnCommanderFocus");
}
void cltBattleFieldRoomInfoClient::OnTriggerCount(const cltMsg&)
{
    NOT_BUILT("cltBattleFieldRoomInfoClient::OnTriggerCount");
}
void cltBattleFieldRoomInfoClient::OnPcCharInfo(const cltMsg&)
{
    NOT_BUILT("cltBattleFieldRoomInfoClient::OnPcCharInfo");
}
void cltBattleFieldRoomInfoClient::ShowBattleResult(int32_t)
{
    NOT_BUILT("cltBattleFieldRoomInfoClient::ShowBattleResult");
}
// The team comes as a byte, so a wider number is cut before it gets here: 256 would arrive as 0.
void cltBattleFieldRoomInfoClient::OnCharApply(uint8_t) { NOT_BUILT("cltBattleFieldRoomInfoClient::OnCharApply"); }
void cltBattleFieldRoomInfoClient::ApplyObjectList(const cltMsg&)
{
    NOT_BUILT("cltBattleFieldRoomInfoClient::ApplyObjectList");
}
// Only gives an answer; it shows the player no reason for a refusal. CanApplyWith does the same.
bool cltBattleFieldRoomInfoClient::CanApply(int32_t) const
{
    return NOT_BUILT("cltBattleFieldRoomInfoClient::CanApply");
}
bool cltBattleFieldRoomInfoClient::CanApplyWith(int32_t) const
{
    return NOT_BUILT("cltBattleFieldRoomInfoClient::CanApplyWith");
}
// None of the four numbers goes into a request, and nothing is sent.
void cltBattleFieldRoomInfoClient::RequestObjectAction(int32_t, int32_t, int32_t, int32_t)
{
    NOT_BUILT("cltBattleFieldRoomInfoClient::RequestObjectAction");
}
void cltBattleFieldRoomInfoClient::RequestCancelMaking()
{
    NOT_BUILT("cltBattleFieldRoomInfoClient::RequestCancelMaking");
}
// The cursor comes by reference but is not moved, so calling again starts from the same value.
void cltBattleFieldRoomInfoClient::CycleObjectShortcut(int32_t, int32_t&)
{
    NOT_BUILT("cltBattleFieldRoomInfoClient::CycleObjectShortcut");
}
void cltBattleFieldRoomInfoClient::SelectOwnCharSlot(int32_t, bool)
{
    NOT_BUILT("cltBattleFieldRoomInfoClient::SelectOwnCharSlot");
}
void cltBattleFieldRoomInfoClient::FocusOwnSlot(int32_t, int32_t)
{
    NOT_BUILT("cltBattleFieldRoomInfoClient::FocusOwnSlot");
}
void cltBattleFieldRoomInfoClient::SelectCharByIndex(int32_t)
{
    NOT_BUILT("cltBattleFieldRoomInfoClient::SelectCharByIndex");
}
// Test the pointer before use: team and number are not checked against anything here.
BFObject* cltBattleFieldRoomInfoClient::GetObject(int32_t, int32_t) const
{
    return NOT_BUILT("cltBattleFieldRoomInfoClient::GetObject");
}
// The string is not written to. What the caller had in it is still there afterwards, so it should
// come in empty or with a text that may be shown.
void cltBattleFieldRoomInfoClient::GetRoomTitle(std::u16string&) const
{
    NOT_BUILT("cltBattleFieldRoomInfoClient::GetRoomTitle");
}
// This and the three questions after it are answered one by one, without looking at GetRoomKind or
// GetMode. Nothing here makes them exclude each other.
bool cltBattleFieldRoomInfoClient::IsNormalBattle() const
{
    return NOT_BUILT("cltBattleFieldRoomInfoClient::IsNormalBattle");
}
bool cltBattleFieldRoomInfoClient::IsHousingSolHunt() const
{
    return NOT_BUILT("cltBattleFieldRoomInfoClient::IsHousingSolHunt");
}
bool cltBattleFieldRoomInfoClient::IsHousingGuildHunt() const
{
    return NOT_BUILT("cltBattleFieldRoomInfoClient::IsHousingGuildHunt");
}
bool cltBattleFieldRoomInfoClient::IsTeamLeague() const
{
    return NOT_BUILT("cltBattleFieldRoomInfoClient::IsTeamLeague");
}
// No clock is read, so the value does not run down between two calls, and nothing here ties it to
// GetTurnLimit.
uint32_t cltBattleFieldRoomInfoClient::GetRemainingTurnTime() const
{
    return NOT_BUILT("cltBattleFieldRoomInfoClient::GetRemainingTurnTime");
}
uint32_t cltBattleFieldRoomInfoClient::GetTurnLimit() const
{
    return NOT_BUILT("cltBattleFieldRoomInfoClient::GetTurnLimit");
}
void cltBattleFieldRoomInfoClient::DrawBattleOverlays()
{
    NOT_BUILT("cltBattleFieldRoomInfoClient::DrawBattleOverlays");
}
int32_t cltBattleFieldRoomInfoClient::GetRoomId() const { return NOT_BUILT("cltBattleFieldRoomInfoClient::GetRoomId"); }
int32_t cltBattleFieldRoomInfoClient::GetRoomKind() const
{
    return NOT_BUILT("cltBattleFieldRoomInfoClient::GetRoomKind");
}
int32_t cltBattleFieldRoomInfoClient::GetMode() const { return NOT_BUILT("cltBattleFieldRoomInfoClient::GetMode"); }
// A plain number and not the Phase type, so comparing it with a phase relies on the enum's
// conversion to int32_t.
int32_t cltBattleFieldRoomInfoClient::GetPhase() const { return NOT_BUILT("cltBattleFieldRoomInfoClient::GetPhase"); }
int32_t cltBattleFieldRoomInfoClient::GetTeamCount() const
{
    return NOT_BUILT("cltBattleFieldRoomInfoClient::GetTeamCount");
}
int32_t cltBattleFieldRoomInfoClient::GetOwnTeam() const
{
    return NOT_BUILT("cltBattleFieldRoomInfoClient::GetOwnTeam");
}
// Not worked out from any turn message, so finding it equal to GetOwnTeam does not prove that the
// player's team has its turn.
int32_t cltBattleFieldRoomInfoClient::GetTurnTeam() const
{
    return NOT_BUILT("cltBattleFieldRoomInfoClient::GetTurnTeam");
}
