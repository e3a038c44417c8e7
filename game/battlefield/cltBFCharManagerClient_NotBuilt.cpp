/*
 * Gives cltBFCharManagerClient its bodies for lookups, selection, input, modes and messages to the
 * server, each of which hands its own qualified name to NOT_BUILT and does nothing else. The
 * parameters have no names because no body reads them. Where a method returns something, it is
 * whatever NOT_BUILT yields, so that one value must convert to bool, to int32_t and to a
 * cltBFCharCommon pointer alike. The bodies touch no field of the manager and need no order of
 * calls among themselves.
 */
#include "core/NotBuilt.h"
#include "game/battlefield/cltBFCharManagerClient.h"

bool cltBFCharManagerClient::IsValidChar(int32_t) const { return NOT_BUILT("cltBFCharManagerClient::IsValidChar"); }
// The GetChar of cltBFCharManagerCommon is not virtual, so the common code, MakeChar and
// DeleteChar among it, keeps calling its own and never comes here.
cltBFCharCommon* cltBFCharManagerClient::GetChar(int32_t) const { return NOT_BUILT("cltBFCharManagerClient::GetChar"); }
cltBFCharCommon* cltBFCharManagerClient::GetCharAtCell(int32_t, int32_t) const
{
    return NOT_BUILT("cltBFCharManagerClient::GetCharAtCell");
}
cltBFCharCommon* cltBFCharManagerClient::FindCharByOwner(int32_t, int32_t) const
{
    return NOT_BUILT("cltBFCharManagerClient::FindCharByOwner");
}
cltBFCharCommon* cltBFCharManagerClient::GetTeamChar(int32_t) const
{
    return NOT_BUILT("cltBFCharManagerClient::GetTeamChar");
}
int32_t cltBFCharManagerClient::FindTeamCharBySquadSlot(int32_t) const
{
    return NOT_BUILT("cltBFCharManagerClient::FindTeamCharBySquadSlot");
}
bool cltBFCharManagerClient::IsTeamChar(int32_t) const { return NOT_BUILT("cltBFCharManagerClient::IsTeamChar"); }
cltBFCharCommon* cltBFCharManagerClient::GetSelectedChar() const
{
    return NOT_BUILT("cltBFCharManagerClient::GetSelectedChar");
}
int32_t cltBFCharManagerClient::GetSelectedSlot() const { return NOT_BUILT("cltBFCharManagerClient::GetSelectedSlot"); }
void cltBFCharManagerClient::SelectTeamChar(int32_t) { NOT_BUILT("cltBFCharManagerClient::SelectTeamChar"); }
void cltBFCharManagerClient::SelectNextTeamChar() { NOT_BUILT("cltBFCharManagerClient::SelectNextTeamChar"); }
cltBFCharCommon* cltBFCharManagerClient::FindHeroOf(int32_t) const
{
    return NOT_BUILT("cltBFCharManagerClient::FindHeroOf");
}
cltBFCharCommon* cltBFCharManagerClient::GetCommander() const
{
    return NOT_BUILT("cltBFCharManagerClient::GetCommander");
}
// Takes an untyped pointer, where the common manager's method of this name takes a cltOrderData
// reference. The two are separate functions, and neither overrides the other.
void cltBFCharManagerClient::PushOrderTo(int32_t, const void*) { NOT_BUILT("cltBFCharManagerClient::PushOrderTo"); }
void cltBFCharManagerClient::MouseOperation(bool, bool) { NOT_BUILT("cltBFCharManagerClient::MouseOperation"); }
bool cltBFCharManagerClient::OnKey(int32_t) { return NOT_BUILT("cltBFCharManagerClient::OnKey"); }
void cltBFCharManagerClient::CancelModes() { NOT_BUILT("cltBFCharManagerClient::CancelModes"); }
void cltBFCharManagerClient::BeginMagic(int32_t) { NOT_BUILT("cltBFCharManagerClient::BeginMagic"); }
bool cltBFCharManagerClient::CheckMagicReady(int32_t, int32_t&) const
{
    return NOT_BUILT("cltBFCharManagerClient::CheckMagicReady");
}
void cltBFCharManagerClient::SetTrapMode(bool, int32_t) { NOT_BUILT("cltBFCharManagerClient::SetTrapMode"); }
void cltBFCharManagerClient::SetTeamGlow(bool) { NOT_BUILT("cltBFCharManagerClient::SetTeamGlow"); }
void cltBFCharManagerClient::DrawEnergyBar() { NOT_BUILT("cltBFCharManagerClient::DrawEnergyBar"); }
void cltBFCharManagerClient::UpdateNameVisibility() { NOT_BUILT("cltBFCharManagerClient::UpdateNameVisibility"); }
void cltBFCharManagerClient::FocusCameraOnChar(int32_t) { NOT_BUILT("cltBFCharManagerClient::FocusCameraOnChar"); }
void cltBFCharManagerClient::SendServer_TurnSkip() { NOT_BUILT("cltBFCharManagerClient::SendServer_TurnSkip"); }
void cltBFCharManagerClient::SendServer_AutoBattleField(bool)
{
    NOT_BUILT("cltBFCharManagerClient::SendServer_AutoBattleField");
}
bool cltBFCharManagerClient::IsAnyAutoMove() const { return NOT_BUILT("cltBFCharManagerClient::IsAnyAutoMove"); }
// Two coordinates only, against six arguments in the common manager. Which of the two a call meets
// depends on the static type it is made through and on its arguments.
bool cltBFCharManagerClient::IsEnableMoveArea(int32_t, int32_t) const
{
    return NOT_BUILT("cltBFCharManagerClient::IsEnableMoveArea");
}
bool cltBFCharManagerClient::IsEnableStand(int32_t, int32_t) const
{
    return NOT_BUILT("cltBFCharManagerClient::IsEnableStand");
}
