/*
 * Gives the attack type manager and its free index functions bodies that report "attack types"
 * through NOT_BUILT. The lookups return the result of that call without reading their index or
 * name, and the Set methods fill nothing. All share one feature name, so the name alone does not
 * tell which function was called.
 */
#include "core/NotBuilt.h"
#include "game/common/cltAttackTypeInfoManager.h"

// Reports as soon as a manager is made, before any lookup, and calls none of the Set methods.
cltAttackTypeInfoManager::cltAttackTypeInfoManager() { NOT_BUILT("attack types"); }

// Stays silent, so destroying a manager adds no report to that of its making.
cltAttackTypeInfoManager::~cltAttackTypeInfoManager() {}

const AttackTypeInfo* cltAttackTypeInfoManager::GetAttackTypeInfo(int32_t) const { return NOT_BUILT("attack types"); }

const BFAttackTypeInfo* cltAttackTypeInfoManager::GetBFAttackTypeInfo(int32_t) const
{
    return NOT_BUILT("attack types");
}

int32_t cltAttackTypeInfoManager::GetAttackRange(int32_t) const { return NOT_BUILT("attack types"); }

int32_t cltAttackTypeInfoManager::GetBFAttackRange(int32_t) const { return NOT_BUILT("attack types"); }

int32_t cltAttackTypeInfoManager::GetAttackBullet(int32_t) const { return NOT_BUILT("attack types"); }

int32_t cltAttackTypeInfoManager::FindWpnTypeIndex(const char16_t*) const { return NOT_BUILT("attack types"); }

int32_t cltAttackTypeInfoManager::FindEscapeRateIndex(const char16_t*) const { return NOT_BUILT("attack types"); }

int32_t cltAttackTypeInfoManager::FindEquipTypeIndex(const char16_t*) const { return NOT_BUILT("attack types"); }

const char16_t* cltAttackTypeInfoManager::GetWpnTypeName(int32_t) const { return NOT_BUILT("attack types"); }

const char16_t* cltAttackTypeInfoManager::GetKindWpnTypeName(int32_t) const { return NOT_BUILT("attack types"); }

const char16_t* cltAttackTypeInfoManager::GetEquipTypeText(int32_t, int32_t) const { return NOT_BUILT("attack types"); }

// The flag and both numbers are ignored, so every combination gets the same answer.
const HeroBuffInfo* cltAttackTypeInfoManager::FindHeroBuff(bool, int32_t, int32_t) const
{
    return NOT_BUILT("attack types");
}

// The Set methods pass on the result of NOT_BUILT as their own success or failure.
bool cltAttackTypeInfoManager::SetEscapeRate() { return NOT_BUILT("attack types"); }

bool cltAttackTypeInfoManager::SetWpnType() { return NOT_BUILT("attack types"); }

bool cltAttackTypeInfoManager::SetHeroBuff(bool) { return NOT_BUILT("attack types"); }

bool cltAttackTypeInfoManager::SetEquipType() { return NOT_BUILT("attack types"); }

bool cltAttackTypeInfoManager::SetAttackType() { return NOT_BUILT("attack types"); }

bool cltAttackTypeInfoManager::SetBFAttackType() { return NOT_BUILT("attack types"); }

// This and the two searches below are free functions, so they can be called, and report, without a
// manager having been made.
void LoadAttackTypeIndexes() { NOT_BUILT("attack types"); }

int32_t FindAttackTypeIndex(const char16_t*) { return NOT_BUILT("attack types"); }

int32_t FindBFAttackTypeIndex(const char16_t*) { return NOT_BUILT("attack types"); }
