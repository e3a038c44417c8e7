/*
 * Provides bodies for cltParametaBox that work out no values: each passes a label naming the call
 * to NOT_BUILT, and those with a result return what comes back. The parameters are unnamed, so no
 * argument is read, and no field of the box is written by the bodies themselves. Methods such as
 * GetMinAttack are also defined in cltParametaBox.cpp, and a program can link only one definition
 * of each.
 */
#include "game/char/cltParametaBox.h"

#include "core/NotBuilt.h"

void cltParametaBox::Set(cltSolInfo*) { NOT_BUILT("set"); }
bool cltParametaBox::Action() { return NOT_BUILT("action"); }
int32_t cltParametaBox::GetMinAttack() const { return NOT_BUILT("get min attack"); }
int32_t cltParametaBox::GetMaxAttack() const { return NOT_BUILT("get max attack"); }
int32_t cltParametaBox::GetEscapeRate() const { return NOT_BUILT("get escape rate"); }
int64_t cltParametaBox::GetNextLevelExp() const { return NOT_BUILT("get next level exp"); }
int64_t cltParametaBox::GetLevelExp() const { return NOT_BUILT("get level exp"); }
int32_t cltParametaBox::RollActivePower(int32_t) const { return NOT_BUILT("roll active power"); }
void cltParametaBox::AddMaxLife(int32_t) { NOT_BUILT("add max life"); }
void cltParametaBox::SetAttackType(int32_t, int16_t, int32_t) { NOT_BUILT("set attack type"); }
int32_t cltParametaBox::GetSolBonusA() const { return NOT_BUILT("get sol bonus a"); }
int32_t cltParametaBox::GetSolBonusB() const { return NOT_BUILT("get sol bonus b"); }
int32_t cltParametaBox::GetSolBonusC() const { return NOT_BUILT("get sol bonus c"); }
int32_t cltParametaBox::GetSolBonusD() const { return NOT_BUILT("get sol bonus d"); }
cltParametaBox::Range* cltParametaBox::FindAttack(int32_t) { return NOT_BUILT("find attack"); }
