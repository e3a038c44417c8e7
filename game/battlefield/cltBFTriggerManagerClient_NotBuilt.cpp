/*
 * Gives methods of the client's trigger manager bodies that only hand their own qualified name to
 * NOT_BUILT. The parameters have no names, so no argument is used, and no body touches a member.
 * Where a result is due it is whatever NOT_BUILT yields, which has to convert to a bool, a number
 * and a pointer alike.
 */
#include "core/NotBuilt.h"
#include "game/battlefield/cltBFTriggerManagerClient.h"

void cltBFTriggerManagerClient::SetGroupState(int32_t, int32_t)
{
    NOT_BUILT("cltBFTriggerManagerClient::SetGroupState");
}
BFTriggerCondition* cltBFTriggerManagerClient::GetCondition(int32_t, int32_t) const
{
    return NOT_BUILT("cltBFTriggerManagerClient::GetCondition");
}
int32_t cltBFTriggerManagerClient::FindGroupWithPendingCondition(int32_t) const
{
    return NOT_BUILT("cltBFTriggerManagerClient::FindGroupWithPendingCondition");
}
void cltBFTriggerManagerClient::ReportCondition(int32_t) { NOT_BUILT("cltBFTriggerManagerClient::ReportCondition"); }
void cltBFTriggerManagerClient::RevealArea(int32_t, int32_t) { NOT_BUILT("cltBFTriggerManagerClient::RevealArea"); }
void cltBFTriggerManagerClient::CoverArea(int32_t) { NOT_BUILT("cltBFTriggerManagerClient::CoverArea"); }
void cltBFTriggerManagerClient::MarkUnitsOfKind(int32_t, int32_t)
{
    NOT_BUILT("cltBFTriggerManagerClient::MarkUnitsOfKind");
}
bool cltBFTriggerManagerClient::LoadTriggerFile(int32_t)
{
    return NOT_BUILT("cltBFTriggerManagerClient::LoadTriggerFile");
}
