/*
 * Passes the lookups, checks and list builders of cltKindInfoSet to NOT_BUILT with the text
 * "kinds", along with the free function IsKnightClassKind. Where a method returns something, it is
 * what NOT_BUILT yields, so that result has to convert to bool, int32_t and several pointer types.
 * No parameter has a name, so no body reads its arguments or writes to the buffers and references
 * it is given.
 */
#include "core/NotBuilt.h"
#include "game/common/cltKindInfoSet.h"

cltKindInfoSet::cltKindInfoSet() { NOT_BUILT("kinds"); }

// The destructor is the one body here without NOT_BUILT; only the members' own destruction takes
// place.
cltKindInfoSet::~cltKindInfoSet() {}

const char16_t* cltKindInfoSet::GetKindName(int32_t) const { return NOT_BUILT("kinds"); }

// The buffer is not written here, not even a closing zero, so a caller that reads it must have
// filled it before.
void cltKindInfoSet::GetKindNameInto(char16_t*, size_t, int32_t) const { NOT_BUILT("kinds"); }

const char* cltKindInfoSet::GetKindCode(int32_t) const { return NOT_BUILT("kinds"); }

int32_t cltKindInfoSet::FindKindIndexByCode(const char*) const { return NOT_BUILT("kinds"); }

int32_t cltKindInfoSet::FindKindIndexByWideCode(const char16_t*) const { return NOT_BUILT("kinds"); }

int32_t cltKindInfoSet::FindKindIndexByName(const char16_t*) const { return NOT_BUILT("kinds"); }

bool cltKindInfoSet::IsNormalKind(int32_t) const { return NOT_BUILT("kinds"); }

bool cltKindInfoSet::IsMasterKind(int32_t) const { return NOT_BUILT("kinds"); }

int32_t cltKindInfoSet::FindRideIndexByCode(const char*) const { return NOT_BUILT("kinds"); }

int32_t cltKindInfoSet::GetRideKind(int32_t) const { return NOT_BUILT("kinds"); }

int32_t cltKindInfoSet::FindMakerKind(int32_t, uint8_t) const { return NOT_BUILT("kinds"); }

int32_t cltKindInfoSet::FindCraftGroupMaster(int32_t, uint8_t) const { return NOT_BUILT("kinds"); }

// The array is taken by reference with its size in the type, so only a buffer of exactly 256
// characters compiles; BuildMakerNames2 wants exactly 24.
bool cltKindInfoSet::BuildMakerNames(int32_t, uint8_t, char16_t (&)[256]) const { return NOT_BUILT("kinds"); }

bool cltKindInfoSet::BuildMakerNames2(int32_t, uint8_t, char16_t (&)[24]) const { return NOT_BUILT("kinds"); }

cltCharItemInfo* cltKindInfoSet::GetItemProbabilitySet(int32_t) { return NOT_BUILT("kinds"); }

void cltKindInfoSet::SetItemProbabilitySet(int32_t, const cltCharItemInfo&) { NOT_BUILT("kinds"); }

// The DropEntry keeps what the caller had in it.
bool cltKindInfoSet::FindDropRate(int32_t, int32_t, DropEntry&) { return NOT_BUILT("kinds"); }

bool cltKindInfoSet::BuildDropList(int32_t, DropRow*, int32_t&) { return NOT_BUILT("kinds"); }

bool cltKindInfoSet::BuildDropperList(int32_t, DropRow*, int32_t&) { return NOT_BUILT("kinds"); }

void cltKindInfoSet::BuildKindTooltip(int32_t, char16_t*, size_t) { NOT_BUILT("kinds"); }

const char16_t* cltKindInfoSet::GetRandomExplain(int32_t) const { return NOT_BUILT("kinds"); }

const char16_t* cltKindInfoSet::GetUniqueExplain(int32_t) const { return NOT_BUILT("kinds"); }

bool cltKindInfoSet::FillKindPreview(int32_t, cltSolInfo&, bool) { return NOT_BUILT("kinds"); }

void cltKindInfoSet::ComputeLevelScaledStats(int32_t, int32_t) { NOT_BUILT("kinds"); }

void cltKindInfoSet::CountInstance(int32_t) { NOT_BUILT("kinds"); }

// Both name arrays are left as they came in.
bool cltKindInfoSet::GetEquipTypeNames(const cltKindInfo*, int32_t, char16_t (&)[32], char16_t (&)[32]) const
{
    return NOT_BUILT("kinds");
}

bool cltKindInfoSet::CanUseItemType(const cltKindInfo*, int32_t) const { return NOT_BUILT("kinds"); }

bool IsKnightClassKind(const cltKindInfo*) { return NOT_BUILT("kinds"); }
