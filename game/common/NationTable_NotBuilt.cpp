/*
 * Answers questions about nations and wars through NOT_BUILT, while GetNationTable still hands out
 * a real object. The setters store nothing, so a later question cannot reflect them.
 */
#include "core/NotBuilt.h"
#include "game/common/NationTable.h"

const char16_t* NationTable::GetName(int32_t) const { return NOT_BUILT("nations"); }

int32_t NationTable::FindIdByName(const char16_t*) const { return NOT_BUILT("nations"); }

bool NationTable::IsAtWar(int32_t) const { return NOT_BUILT("nations"); }

bool NationTable::IsAtWar(int32_t, int32_t) const { return NOT_BUILT("nations"); }

bool NationTable::IsWarTime() const { return NOT_BUILT("nations"); }

bool NationTable::IsBeforeWar() const { return NOT_BUILT("nations"); }

void NationTable::SetNation(const NationRecord&, int32_t) { NOT_BUILT("nations"); }

void NationTable::SetWarHours(int16_t, int16_t) { NOT_BUILT("nations"); }

void NationTable::ChangeRelation(int32_t, int32_t, bool) { NOT_BUILT("nations"); }

void NationTable::ClearRelations() { NOT_BUILT("nations"); }

NationRecord* NationTable::Find(int32_t) { return NOT_BUILT("nations"); }

// Returns the same table at each call, created on the first one, so callers may keep the
// reference.
NationTable& GetNationTable()
{
    static NationTable table;
    return table;
}

int64_t GetNationFee() { return NOT_BUILT("nations"); }
