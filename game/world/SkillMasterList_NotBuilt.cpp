/*
 * GetGroup does not read its group number and returns what NOT_BUILT yields.
 */
#include "game/world/SkillMasterList.h"

#include "core/NotBuilt.h"

const SkillMasterGroup* SkillMasterList::GetGroup(int32_t) const { return NOT_BUILT("get Group"); }
