/*
 * Defines the constructor, the destructor and the methods that the header leaves without a body.
 * Apart from the destructor, each body only hands a short text naming the call to NOT_BUILT; no
 * field is read or written and no other method is called. GetSlot, GetUnique, GetPose and HasFlags
 * have their bodies in the header and so do not pass through here.
 */
#include "client/managers/cltHousingCharInfo.h"

#include "core/NotBuilt.h"

cltHousingCharInfo::cltHousingCharInfo(int32_t) { NOT_BUILT("making clt housing char info"); }

// The fields are plain numbers and an enum, so there is nothing to release and the default does.
cltHousingCharInfo::~cltHousingCharInfo() = default;

// Parameters stay unnamed because the body uses none of them, which also avoids warnings about
// unused ones. Naming one is the first step to using it.
void cltHousingCharInfo::SetPersonInfo(int32_t, int32_t, const int16_t*, const float*, int32_t, bool, int32_t)
{
    NOT_BUILT("set person info");
}

void cltHousingCharInfo::SetNpcInfo(int32_t, int32_t, int32_t, const int16_t*, const float*, int32_t,
    const cltPersonInfoChild*, bool, int32_t, const void*)
{
    NOT_BUILT("set npc info");
}

void cltHousingCharInfo::PlaceAt(int32_t, int32_t) { NOT_BUILT("place at"); }

// The value of NOT_BUILT is also the answer here, so the caller's idea of whether the order was
// taken comes from it.
bool cltHousingCharInfo::PushOrder(const cltOrderData&) { return NOT_BUILT("push order"); }

void cltHousingCharInfo::Seat(float, float, float, float) { NOT_BUILT("seat"); }

void cltHousingCharInfo::StandUp(float) { NOT_BUILT("stand up"); }

void cltHousingCharInfo::Sleep(float, float, float, float) { NOT_BUILT("sleep"); }

void cltHousingCharInfo::WakeUp(float) { NOT_BUILT("wake up"); }

void cltHousingCharInfo::Eat(float, float, float, float) { NOT_BUILT("eat"); }

void cltHousingCharInfo::Gather(float, float, float, float) { NOT_BUILT("gather"); }

void cltHousingCharInfo::GatherMine(float, float, float, float) { NOT_BUILT("gather mine"); }

void cltHousingCharInfo::GatherFelling(float, float, float, float) { NOT_BUILT("gather felling"); }

void cltHousingCharInfo::Stop() { NOT_BUILT("stop"); }

void cltHousingCharInfo::SolWait() { NOT_BUILT("sol wait"); }

void cltHousingCharInfo::Rush(uint32_t, float, float, float) { NOT_BUILT("rush"); }

void cltHousingCharInfo::PlayHousingAction(int32_t, int32_t, int32_t, std::span<const float>)
{
    NOT_BUILT("play housing action");
}

void cltHousingCharInfo::SendCharAnimation(int32_t) { NOT_BUILT("send char animation"); }

void cltHousingCharInfo::SendInteraction(int32_t, int32_t, const float*, const float*, uint16_t, const void*)
{
    NOT_BUILT("send interaction");
}

void cltHousingCharInfo::ReportPosition() { NOT_BUILT("report position"); }

void cltHousingCharInfo::SetPendingTarget(int32_t, int32_t) { NOT_BUILT("set pending target"); }

// The same NOT_BUILT expression has to convert to a text pointer here, and to int32_t and bool in
// the getters that follow.
const char16_t* cltHousingCharInfo::GetName() const { return NOT_BUILT("get name"); }

int32_t cltHousingCharInfo::GetKind() const { return NOT_BUILT("get kind"); }

int32_t cltHousingCharInfo::GetRideKind() const { return NOT_BUILT("get ride kind"); }

bool cltHousingCharInfo::GetAppearance(void*) const { return NOT_BUILT("get appearance"); }

bool cltHousingCharInfo::IsCellBlocked(int32_t, int32_t) const { return NOT_BUILT("is cell blocked"); }

bool cltHousingCharInfo::CanTurnByKeys() const { return NOT_BUILT("can turn by keys"); }

void cltHousingCharInfo::TurnByKey(int32_t) { NOT_BUILT("turn by key"); }

void cltHousingCharInfo::AddYaw(float) { NOT_BUILT("add yaw"); }

void cltHousingCharInfo::UpdateNamePlateVisibility() { NOT_BUILT("update name plate visibility"); }
