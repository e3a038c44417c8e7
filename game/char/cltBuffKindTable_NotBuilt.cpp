/*
 * Gives the lookups, the setter and the dialog texts of cltBuffKindTable bodies that touch neither
 * the kinds nor the arguments. Each one hands NOT_BUILT a text naming the operation; what comes
 * back is returned as the pointer, number or bool that the signature asks for, and SetEntry drops
 * it.
 */
#include "game/char/cltBuffKindTable.h"

#include "core/NotBuilt.h"

const BuffKind* cltBuffKindTable::GetEntry(int32_t) const { return NOT_BUILT("get entry"); }
void cltBuffKindTable::SetEntry(int32_t, const BuffKind&) { NOT_BUILT("set entry"); }
int32_t cltBuffKindTable::FindKindByName(const char16_t*) const { return NOT_BUILT("find kind by name"); }
int32_t cltBuffKindTable::GetItemUnique(int32_t) const { return NOT_BUILT("get item unique"); }
const char16_t* cltBuffKindTable::GetNameText(int32_t) const { return NOT_BUILT("get name text"); }
bool cltBuffKindTable::HasFlag(int32_t, uint32_t) const { return NOT_BUILT("has flag"); }
int32_t cltBuffKindTable::GetGroup(int32_t) const { return NOT_BUILT("get group"); }
int32_t cltBuffKindTable::GetCounterValue(int32_t, const cltPersonInfoChild&) { return NOT_BUILT("get counter value"); }
int32_t cltBuffKindTable::ItemLevelDownOf(int32_t) { return NOT_BUILT("item level down of"); }
// The text buffer is not written here, whatever the result.
bool cltBuffKindTable::ShowBuffTooltip(int32_t, const cltPersonInfoChild&, char16_t (&)[1024]) const
{
    return NOT_BUILT("show buff tooltip");
}
bool cltBuffKindTable::FillBuffListLine(int32_t, const cltPersonInfoChild&, bool, char16_t (&)[256]) const
{
    return NOT_BUILT("fill buff list line");
}
int32_t GetBuffEffectNumber(int32_t) { return NOT_BUILT("get buff effect number"); }
