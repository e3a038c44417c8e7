/*
 * Message and lookups alike only call NOT_BUILT: SetAll does not read its message, and the lookups
 * do not use their key or level.
 */
#include "client/managers/EquipBoxStrengthenTable.h"

#include "core/NotBuilt.h"

void EquipBoxStrengthenTable::SetAll(const cltMsg&) { NOT_BUILT("set all"); }

const EquipBoxStrengthenTable::Entry* EquipBoxStrengthenTable::FindEntry(int32_t) const
{
    return NOT_BUILT("find entry");
}

int64_t EquipBoxStrengthenTable::GetCost(int32_t, int32_t) const { return NOT_BUILT("get cost"); }

int32_t EquipBoxStrengthenTable::GetValue(int32_t, int32_t) const { return NOT_BUILT("get value"); }
