/*
 * Gives every method of the housing manager a body that does no housing work: it ignores its
 * arguments and passes its qualified name to NOT_BUILT. Methods with a result return what that
 * yields, so the same expression has to convert to bool, to int32_t and to several pointer types.
 * No method calls another or keeps anything, so their order does not matter.
 */
#include "core/NotBuilt.h"
#include "game/decoration/cltHousingManagerClient.h"

void cltHousingManagerClient::OnMessage(int32_t, const cltMsg&) { NOT_BUILT("cltHousingManagerClient::OnMessage"); }
bool cltHousingManagerClient::IsOwnedByPlayer() const { return NOT_BUILT("cltHousingManagerClient::IsOwnedByPlayer"); }
bool cltHousingManagerClient::IsEditingOwnHouse() const
{
    return NOT_BUILT("cltHousingManagerClient::IsEditingOwnHouse");
}
int32_t cltHousingManagerClient::GetHouseNumber() const { return NOT_BUILT("cltHousingManagerClient::GetHouseNumber"); }
// The pointer type is only declared, which suffices here because nothing is read through it.
HouseEmployee* cltHousingManagerClient::FindEmployee(int64_t) const
{
    return NOT_BUILT("cltHousingManagerClient::FindEmployee");
}
HouseSolHall* cltHousingManagerClient::FindSolHall(int64_t) const
{
    return NOT_BUILT("cltHousingManagerClient::FindSolHall");
}
HouseFacility* cltHousingManagerClient::GetFacility(int32_t) const
{
    return NOT_BUILT("cltHousingManagerClient::GetFacility");
}
bool cltHousingManagerClient::IsCraftFacilityBusy() const
{
    return NOT_BUILT("cltHousingManagerClient::IsCraftFacilityBusy");
}
bool cltHousingManagerClient::IsOtherFacilityBusy() const
{
    return NOT_BUILT("cltHousingManagerClient::IsOtherFacilityBusy");
}
int32_t cltHousingManagerClient::FindSofum(int32_t) const { return NOT_BUILT("cltHousingManagerClient::FindSofum"); }
// The parameters have no names as none is used, but their types must match the header. Rect is
// passed by value and so needs its full definition, which the header includes.
void cltHousingManagerClient::AddHouseNpc(int32_t, int32_t, int32_t, int32_t, Rect, int32_t)
{
    NOT_BUILT("cltHousingManagerClient::AddHouseNpc");
}
void cltHousingManagerClient::RequestHouseInfo(int32_t, uint8_t, int32_t, uint8_t)
{
    NOT_BUILT("cltHousingManagerClient::RequestHouseInfo");
}
void cltHousingManagerClient::RunHousingMenuAction(int32_t, int32_t, int32_t, int32_t)
{
    NOT_BUILT("cltHousingManagerClient::RunHousingMenuAction");
}
void cltHousingManagerClient::RequestCloseHouse(int32_t) { NOT_BUILT("cltHousingManagerClient::RequestCloseHouse"); }
void cltHousingManagerClient::LeaveHouse(int32_t, int32_t) { NOT_BUILT("cltHousingManagerClient::LeaveHouse"); }
void cltHousingManagerClient::CloseHouseDialogs() { NOT_BUILT("cltHousingManagerClient::CloseHouseDialogs"); }
void cltHousingManagerClient::SetCursorForDecoration(int32_t, int32_t)
{
    NOT_BUILT("cltHousingManagerClient::SetCursorForDecoration");
}
