/*
 * Constructing a StampTable already reaches NOT_BUILT, since its constructor calls Load.
 */
#include "game/item/StampTable.h"

#include "core/NotBuilt.h"

bool StampTable::GetRowsOfItem(std::vector<Row>&, const cltItemInfo*) const { return NOT_BUILT("get rows of item"); }
void StampTable::Load() { NOT_BUILT("load"); }
