/*
 * Each body is one call of NOT_BUILT with a label that spells out the method's name. No argument
 * is read, and methods with a result return what NOT_BUILT yields.
 */
#include "game/world/RaidGroupMemberTable.h"

#include "core/NotBuilt.h"

int32_t RaidGroupMemberTable::GetRoleByName(const char16_t*) const { return NOT_BUILT("get Role By Name"); }
const char16_t* RaidGroupMemberTable::FindLeaderName() const { return NOT_BUILT("find Leader Name"); }
int32_t RaidGroupMemberTable::CountFlagged() const { return NOT_BUILT("count Flagged"); }
bool RaidGroupMemberTable::IsOwnCharLeader() const { return NOT_BUILT("is Own Char Leader"); }
int32_t RaidGroupMemberTable::GetValueById(int32_t) const { return NOT_BUILT("get Value By Id"); }
void RaidGroupMemberTable::Reset() { NOT_BUILT("reset"); }
