/*
 * Defines the cltBattleChar methods that the class does not define inline, each as a single
 * NOT_BUILT call with its own label. Those with a result return whatever the macro yields, so it
 * must convert to bool, int32_t and a pointer alike. Facing side and treasure flag are handled
 * inline in the class and work without these bodies.
 */
#include "client/present/cltBattleChar.h"

#include "core/NotBuilt.h"

// The start point and the status are not read, so home, handle and screen rectangle stay as they
// were constructed.
void cltBattleChar::InitForSquadMember(int32_t, int32_t, int32_t, Point, cltCharStatus*)
{
    NOT_BUILT("init for squad member");
}

void cltBattleChar::InitForMonster(int32_t, int32_t, Point) { NOT_BUILT("init for monster"); }

void cltBattleChar::ApplyAppearance() { NOT_BUILT("apply appearance"); }

// The order is not copied or queued; the caller gets only the macro's result.
bool cltBattleChar::QueueOrder(const cltOrderData&) { return NOT_BUILT("queue order"); }

void cltBattleChar::SetAnimation(int32_t, int32_t) { NOT_BUILT("set animation"); }

void cltBattleChar::StartWalk(float, float) { NOT_BUILT("start walk"); }

bool cltBattleChar::IsWalkDone() const { return NOT_BUILT("is walk done"); }

void cltBattleChar::SetTarget(int32_t, int32_t) { NOT_BUILT("set target"); }

bool cltBattleChar::CanAct() const { return NOT_BUILT("can act"); }

int32_t cltBattleChar::GetLife() const { return NOT_BUILT("get life"); }

int32_t cltBattleChar::GetKind() const { return NOT_BUILT("get kind"); }

// The macro's result has to serve as a text pointer here, unlike the numbers and flags around it.
const char16_t* cltBattleChar::GetName() const { return NOT_BUILT("get name"); }

bool cltBattleChar::TestKindAttr(uint64_t) const { return NOT_BUILT("test kind attr"); }

// Nothing is written to the point, so the caller's variable keeps its earlier value;
// GetWorldPosition below behaves the same way.
void cltBattleChar::GetSidePoint(Point&) const { NOT_BUILT("get side point"); }

void cltBattleChar::GetWorldPosition(NiPoint3&) const { NOT_BUILT("get world position"); }

void cltBattleChar::PlayKindSound1() { NOT_BUILT("play kind sound1"); }

void cltBattleChar::PlayKindSound4() { NOT_BUILT("play kind sound4"); }

void cltBattleChar::PlayHitNormal() { NOT_BUILT("play hit normal"); }

void cltBattleChar::PlayHitCritical() { NOT_BUILT("play hit critical"); }

void cltBattleChar::PlayHealHit() { NOT_BUILT("play heal hit"); }

void cltBattleChar::PlayGiveManaHit() { NOT_BUILT("play give mana hit"); }

void cltBattleChar::PlayLevelUp() { NOT_BUILT("play level up"); }

void cltBattleChar::PlayMagicEffects(cltEffect*, int32_t) { NOT_BUILT("play magic effects"); }

void cltBattleChar::ShowBars(bool) { NOT_BUILT("show bars"); }

void cltBattleChar::ShowIcons(bool) { NOT_BUILT("show icons"); }

void cltBattleChar::RefreshBars() { NOT_BUILT("refresh bars"); }

void cltBattleChar::Action() { NOT_BUILT("action"); }
