/*
 * Gives each method of the talisman slots a body that does no work on the entries: it hands a
 * short phrase naming the call to NOT_BUILT and, unless void, returns what that yields. The
 * constructor calls Reset, so merely creating an object already gets here.
 */
#include "game/char/cltSolTalismanSlots.h"

#include "core/NotBuilt.h"

void cltSolTalismanSlots::Reset() { NOT_BUILT("reset"); }
int16_t cltSolTalismanSlots::GetEntry(int32_t, int32_t) const { return NOT_BUILT("get entry"); }
bool cltSolTalismanSlots::SetEntry(int32_t, int32_t, int16_t) { return NOT_BUILT("set entry"); }
int16_t cltSolTalismanSlots::MakeEntry(int32_t, int32_t) { return NOT_BUILT("make entry"); }
uint8_t cltSolTalismanSlots::FindFreeInRow(int32_t) const { return NOT_BUILT("find free in row"); }
int32_t cltSolTalismanSlots::AddEntry(int16_t) const { return NOT_BUILT("add entry"); }
int32_t cltSolTalismanSlots::RemoveEntry(int16_t) const { return NOT_BUILT("remove entry"); }
bool cltSolTalismanSlots::HasStorageEntry() const { return NOT_BUILT("has storage entry"); }
cltItem* cltSolTalismanSlots::FindItem(int16_t) { return NOT_BUILT("find item"); }
