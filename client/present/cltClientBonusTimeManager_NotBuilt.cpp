/*
 * All five members only hand NOT_BUILT a label. No entry is stored, so Refresh and Action have
 * nothing to work on, and GetSpecialRemaining returns the macro's result.
 */
#include "client/present/cltClientBonusTimeManager.h"

#include "core/NotBuilt.h"

void cltClientBonusTimeManager::SetAll(const BonusTimeEntry*, int32_t, bool) { NOT_BUILT("set all"); }

void cltClientBonusTimeManager::SetOne(const BonusTimeEntry&) { NOT_BUILT("set one"); }

int32_t cltClientBonusTimeManager::GetSpecialRemaining() const { return NOT_BUILT("get special remaining"); }

void cltClientBonusTimeManager::Refresh() { NOT_BUILT("refresh"); }

void cltClientBonusTimeManager::Action() { NOT_BUILT("action"); }
