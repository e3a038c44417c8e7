/*
 * Passes every cltCharItemInfo method defined here to NOT_BUILT with the same text, "drops of
 * monsters", and returns what that yields. The parameters have no names, so no body can read them,
 * and no list is filled, searched or cleared here. The result of NOT_BUILT has to convert to bool,
 * int32_t and pointers alike.
 */
#include "core/NotBuilt.h"
#include "game/common/cltCharItemInfo.h"

bool cltCharItemInfo::AddItemRow(int32_t, int32_t, int32_t, int32_t) { return NOT_BUILT("drops of monsters"); }

bool cltCharItemInfo::AddExtraRow(int32_t, int32_t, int32_t, int32_t, int32_t, int32_t)
{
    return NOT_BUILT("drops of monsters");
}

bool cltCharItemInfo::AddGroupPair(int32_t, int32_t) { return NOT_BUILT("drops of monsters"); }

bool cltCharItemInfo::AddEquipment(int32_t, int32_t, int32_t) { return NOT_BUILT("drops of monsters"); }

bool cltCharItemInfo::RemoveGroupPair(int32_t) { return NOT_BUILT("drops of monsters"); }

bool cltCharItemInfo::RemoveEquipment(int32_t) { return NOT_BUILT("drops of monsters"); }

const cltCharItemInfo::Group* cltCharItemInfo::GetGroupPair(int32_t) const { return NOT_BUILT("drops of monsters"); }

int32_t cltCharItemInfo::SumItemRates() const { return NOT_BUILT("drops of monsters"); }

int32_t cltCharItemInfo::SumGroupRates() const { return NOT_BUILT("drops of monsters"); }

// Neither int32_t reference is written in this body, so a caller must not count on them after the
// call.
const DropEntry* cltCharItemInfo::FindDropEntry(int32_t, int32_t, int32_t&, int32_t&) const
{
    return NOT_BUILT("drops of monsters");
}

void cltCharItemInfo::InitLists() { NOT_BUILT("drops of monsters"); }

void cltCharItemInfo::ClearDrops() { NOT_BUILT("drops of monsters"); }

void cltCharItemInfo::ClearQuests() { NOT_BUILT("drops of monsters"); }

void cltCharItemInfo::ClearGroups() { NOT_BUILT("drops of monsters"); }
