/*
 * Stands in for the methods of a person record: each hands its label to NOT_BUILT, and those with
 * a result return what it yields. No argument is read and no field is changed, so a setter
 * followed by its getter does not give back the value set.
 */
#include "game/char/cltPersonInfo.h"

#include "core/NotBuilt.h"

// In the void methods NOT_BUILT is a statement of its own and its result is dropped, so it must
// work in both forms.
void cltPersonInfo::Reset() { NOT_BUILT("reset"); }
void cltPersonInfo::Copy(const cltPersonInfo&) { NOT_BUILT("copy"); }
void cltPersonInfo::CreateItemContainers() { NOT_BUILT("create item containers"); }
const char16_t* cltPersonInfo::GetSolName(int32_t) const { return NOT_BUILT("get sol name"); }
int32_t cltPersonInfo::GetEffectiveLevel(const cltSolInfo&) const { return NOT_BUILT("get effective level"); }
int32_t cltPersonInfo::GetGuildIndex() const { return NOT_BUILT("get guild index"); }
bool cltPersonInfo::HasGuild() const { return NOT_BUILT("has guild"); }
void cltPersonInfo::SetGuild(int32_t, const char16_t*, int32_t, int32_t) { NOT_BUILT("set guild"); }
void cltPersonInfo::ClearGuild() { NOT_BUILT("clear guild"); }
bool cltPersonInfo::HasBuff(int32_t) const { return NOT_BUILT("has buff"); }
void cltPersonInfo::SetBuffSubKind(int32_t) { NOT_BUILT("set buff sub kind"); }
int32_t cltPersonInfo::CheckHeroSpec(int32_t) const { return NOT_BUILT("check hero spec"); }
int32_t cltPersonInfo::GetBoughtCount(int32_t) const { return NOT_BUILT("get bought count"); }
void cltPersonInfo::SetBoughtCount(int32_t, int32_t) { NOT_BUILT("set bought count"); }
bool cltPersonInfo::HasMarketItem(int16_t) const { return NOT_BUILT("has market item"); }
int32_t cltPersonInfo::GetPasswordDaysLeft() const { return NOT_BUILT("get password days left"); }
