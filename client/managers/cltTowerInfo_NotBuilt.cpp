/*
 * Each member only names itself to NOT_BUILT, whose result has to convert to an Entry pointer as
 * well as to bool.
 */
#include "client/managers/cltTowerInfo.h"

#include "core/NotBuilt.h"

void cltTowerInfo::SetAll(const cltMsg&) { NOT_BUILT("set all"); }

const cltTowerInfo::Entry* cltTowerInfo::Find(int32_t) const { return NOT_BUILT("find"); }

bool cltTowerInfo::HasValue(int32_t) const { return NOT_BUILT("has value"); }

bool cltTowerInfo::ContainsFloor(int32_t) const { return NOT_BUILT("contains floor"); }
