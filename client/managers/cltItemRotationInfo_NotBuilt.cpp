/*
 * Defines the methods of the class, each as a single call to NOT_BUILT with a short text that
 * names it. Requests and message handlers do not call one another here, and the queries return the
 * value of NOT_BUILT without using their arguments.
 */
#include "client/managers/cltItemRotationInfo.h"

#include "core/NotBuilt.h"

bool cltItemRotationInfo::LoadData() { return NOT_BUILT("load data"); }

void cltItemRotationInfo::RequestOpen() { NOT_BUILT("request open"); }

void cltItemRotationInfo::RequestRegister(std::span<const ItemEntry, 5>) { NOT_BUILT("request register"); }

void cltItemRotationInfo::RequestSynthesize() { NOT_BUILT("request synthesize"); }

void cltItemRotationInfo::RequestSelect(int32_t) { NOT_BUILT("request select"); }

// The message is not read, so its read position, if it has one, is not moved by these handlers.
void cltItemRotationInfo::OnOpen(const cltMsg&) { NOT_BUILT("on open"); }

void cltItemRotationInfo::OnRegister(const cltMsg&) { NOT_BUILT("on register"); }

void cltItemRotationInfo::OnSynthesize(const cltMsg&) { NOT_BUILT("on synthesize"); }

void cltItemRotationInfo::OnSelect(const cltMsg&) { NOT_BUILT("on select"); }

void cltItemRotationInfo::OnSeasonItems(const cltMsg&) { NOT_BUILT("on season items"); }

void cltItemRotationInfo::OnCashMaterials(const cltMsg&) { NOT_BUILT("on cash materials"); }

int32_t cltItemRotationInfo::StageOf(int32_t) const { return NOT_BUILT("stage of"); }

int32_t cltItemRotationInfo::ThresholdOf(int32_t) const { return NOT_BUILT("threshold of"); }

// The one query with a fractional result, so NOT_BUILT must convert to float as well as to int32_t
// and bool.
float cltItemRotationInfo::Gauge(int32_t) const { return NOT_BUILT("gauge"); }

// Neither reference is written, so the caller's two numbers keep what they held before the call.
void cltItemRotationInfo::RangeOf(int32_t&, int32_t&) const { NOT_BUILT("range of"); }

int32_t cltItemRotationInfo::SumRates(std::span<const ItemEntry>) const { return NOT_BUILT("sum rates"); }

// Nothing is added to or removed from the caller's list.
void cltItemRotationInfo::CollectMaterials(std::vector<ItemEntry>&) const { NOT_BUILT("collect materials"); }

bool cltItemRotationInfo::CanSynthesize() const { return NOT_BUILT("can synthesize"); }

bool cltItemRotationInfo::IsSeasonItem(int32_t) const { return NOT_BUILT("is season item"); }

void cltItemRotationInfo::CollectSeasonItems(std::vector<int32_t>&) const { NOT_BUILT("collect season items"); }

int32_t cltItemRotationInfo::GetModeItemType() const { return NOT_BUILT("get mode item type"); }

void cltItemRotationInfo::SetNpc(int32_t, int32_t, int32_t) { NOT_BUILT("set npc"); }
