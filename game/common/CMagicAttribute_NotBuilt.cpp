/*
 * Gives the magic data class bodies that read no table and look nothing up; the methods ignore
 * their arguments and return what NOT_BUILT yields.
 */
#include "core/NotBuilt.h"
#include "game/common/CMagicAttribute.h"

// Creating an object already reaches NOT_BUILT, before a lookup can be called on it.
CMagicAttribute::CMagicAttribute() { NOT_BUILT("magic data"); }

// Left empty, so destroying an object does not invoke NOT_BUILT.
CMagicAttribute::~CMagicAttribute() {}

const MagicAttribute* CMagicAttribute::GetAttribute(int32_t, int32_t, int32_t, int32_t, int32_t) const
{
    return NOT_BUILT("magic data");
}

MagicEntry* CMagicAttribute::GetMagicEntry(int32_t) const { return NOT_BUILT("magic data"); }

int32_t CMagicAttribute::GetSkillIndex(int32_t) const { return NOT_BUILT("magic data"); }

const MagicAnimationSet* CMagicAttribute::GetAnimationSet1(int32_t) const { return NOT_BUILT("magic data"); }

const MagicAnimationSet* CMagicAttribute::GetAnimationSet2(int32_t) const { return NOT_BUILT("magic data"); }

const MagicAnimationSet* CMagicAttribute::GetEffectSet(int32_t, bool) const { return NOT_BUILT("magic data"); }

bool CMagicAttribute::IsRangeMagic(int32_t) const { return NOT_BUILT("magic data"); }

// Besides pointers, numbers and bool, the result of NOT_BUILT must also convert to StatusFlags.
StatusFlags CMagicAttribute::GetStatusFlags(int32_t) const { return NOT_BUILT("magic data"); }

uint32_t CMagicAttribute::GetWeaponGroupMask(int32_t) const { return NOT_BUILT("magic data"); }

void CMagicAttribute::Reset() { NOT_BUILT("magic data"); }

void CMagicAttribute::ReadAttribute(const char16_t*, Rules, bool) { NOT_BUILT("magic data"); }

void CMagicAttribute::ReadAnimation() { NOT_BUILT("magic data"); }

void CMagicAttribute::ReadEtcInfo() { NOT_BUILT("magic data"); }

void CMagicAttribute::ReadRows(const char16_t*, Rules, bool, bool) { NOT_BUILT("magic data"); }

void CMagicAttribute::FillMissingGrades(Rules) { NOT_BUILT("magic data"); }
