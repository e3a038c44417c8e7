/*
 * Gives methods of the battleground manager bodies that do no work of their own: each hands its
 * qualified name to NOT_BUILT and touches neither the match nor the manager's fields. Where a
 * result is due, it is whatever NOT_BUILT yields, converted to the return type. Messages passed to
 * the On methods are not read here, so nothing in them reaches the match.
 */
#include "core/NotBuilt.h"
#include "game/battlefield/cltBattleGroundManagerClient.h"

// The state is left unnamed because it plays no part in the answer.
bool cltBattleGroundManagerClient::IsInBattleGround(int32_t) const
{
    return NOT_BUILT("cltBattleGroundManagerClient::IsInBattleGround");
}
int32_t cltBattleGroundManagerClient::GetTeam(int32_t) const
{
    // No member list is searched, so this number says nothing about whether the character takes
    // part.
    return NOT_BUILT("cltBattleGroundManagerClient::GetTeam");
}
void cltBattleGroundManagerClient::OnStatus(const cltMsg&) { NOT_BUILT("cltBattleGroundManagerClient::OnStatus"); }
void cltBattleGroundManagerClient::OnMemberQuit(const cltMsg&)
{
    // The name is a plain string that the compiler does not compare with the method, so a renamed
    // method needs its string changed by hand.
    NOT_BUILT("cltBattleGroundManagerClient::OnMemberQuit");
}
void cltBattleGroundManagerClient::OnObjectState(const cltMsg&)
{
    NOT_BUILT("cltBattleGroundManagerClient::OnObjectState");
}
void cltBattleGroundManagerClient::OnInstanceInfo(const cltMsg&)
{
    NOT_BUILT("cltBattleGroundManagerClient::OnInstanceInfo");
}
void cltBattleGroundManagerClient::OnInstanceStatus(const cltMsg&)
{
    NOT_BUILT("cltBattleGroundManagerClient::OnInstanceStatus");
}
void cltBattleGroundManagerClient::OnResult(const cltMsg&) { NOT_BUILT("cltBattleGroundManagerClient::OnResult"); }
void cltBattleGroundManagerClient::OnUseItem(const cltMsg&) { NOT_BUILT("cltBattleGroundManagerClient::OnUseItem"); }
void cltBattleGroundManagerClient::OnScore(const cltMsg&) { NOT_BUILT("cltBattleGroundManagerClient::OnScore"); }
void cltBattleGroundManagerClient::SendInstanceReady() { NOT_BUILT("cltBattleGroundManagerClient::SendInstanceReady"); }
void cltBattleGroundManagerClient::RequestQuit() { NOT_BUILT("cltBattleGroundManagerClient::RequestQuit"); }
void cltBattleGroundManagerClient::RequestCancelApply()
{
    NOT_BUILT("cltBattleGroundManagerClient::RequestCancelApply");
}
bool cltBattleGroundManagerClient::CanPickObjectOnTile(int32_t, int32_t, int32_t, int32_t) const
{
    // The same macro result serves here as bool and elsewhere as int32_t, so it must convert to
    // both.
    return NOT_BUILT("cltBattleGroundManagerClient::CanPickObjectOnTile");
}
void cltBattleGroundManagerClient::BeginAcquire(int32_t, int32_t)
{
    NOT_BUILT("cltBattleGroundManagerClient::BeginAcquire");
}
void cltBattleGroundManagerClient::OnCharEnterTile(int32_t, int32_t, int32_t, int32_t)
{
    NOT_BUILT("cltBattleGroundManagerClient::OnCharEnterTile");
}
void cltBattleGroundManagerClient::CancelSelection() { NOT_BUILT("cltBattleGroundManagerClient::CancelSelection"); }
int32_t cltBattleGroundManagerClient::GetTeamDecorationModel(int32_t) const
{
    return NOT_BUILT("cltBattleGroundManagerClient::GetTeamDecorationModel");
}
int32_t cltBattleGroundManagerClient::GetObjectModel(int32_t, const void*) const
{
    // The untyped pointer is never dereferenced here.
    return NOT_BUILT("cltBattleGroundManagerClient::GetObjectModel");
}
void cltBattleGroundManagerClient::StartBattleView() { NOT_BUILT("cltBattleGroundManagerClient::StartBattleView"); }
