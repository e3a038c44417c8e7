/*
 * Gives the members of cltBuffInfo bodies that leave the entries, flags and group slots alone.
 * Each calls NOT_BUILT with a short text that names the operation, and those with a result return
 * what it yields, so that one expression has to convert to bool, numbers and a pointer.
 */
#include "game/char/cltBuffInfo.h"

#include "core/NotBuilt.h"

// The constructor calls Reset, so merely creating a cltBuffInfo already gets to NOT_BUILT.
void cltBuffInfo::Reset() { NOT_BUILT("reset"); }
bool cltBuffInfo::IsBuffActive(const PackedTime*, const SysTime&, int32_t, int32_t, int32_t, bool) const
{
    return NOT_BUILT("is buff active");
}
bool cltBuffInfo::IsBuffActiveNow(int32_t, int32_t, int32_t) const { return NOT_BUILT("is buff active now"); }
bool cltBuffInfo::IsActiveAt(const PackedTime*, const SysTime&, int32_t, bool) const
{
    return NOT_BUILT("is active at");
}
const BuffEntry* cltBuffInfo::GetBuffEntry(int32_t) const { return NOT_BUILT("get buff entry"); }
void cltBuffInfo::SetBuffEntry(int32_t, const BuffEntry&) { NOT_BUILT("set buff entry"); }
int32_t cltBuffInfo::GetRemaining(PackedTime, int32_t) const { return NOT_BUILT("get remaining"); }
void cltBuffInfo::LoadEntries(std::span<const BuffEntry>) { NOT_BUILT("load entries"); }
bool cltBuffInfo::CanUseBuff(int32_t, const cltPersonInfoChild*, int32_t&) { return NOT_BUILT("can use buff"); }
int32_t cltBuffInfo::GetAutoPlusPercent(const cltCharCommon&) { return NOT_BUILT("get auto plus percent"); }
void cltBuffInfo::SetGroupSlot(int32_t, int32_t) { NOT_BUILT("set group slot"); }
int32_t cltBuffInfo::GetGroupSlot(int32_t) const { return NOT_BUILT("get group slot"); }
void cltBuffInfo::SetPremiumFlags(int32_t, uint32_t) { NOT_BUILT("set premium flags"); }
uint32_t cltBuffInfo::GetPremiumFlags(int32_t) const { return NOT_BUILT("get premium flags"); }
