/*
 * Constructing a StoryBookTable calls Reset, so it already reaches NOT_BUILT; no book is created
 * here.
 */
#include "game/item/StoryBookTable.h"

#include "core/NotBuilt.h"

const char16_t* StoryBook::GetPageText(int32_t) const { return NOT_BUILT("get page text"); }
bool StoryBook::SetPage(int32_t) { return NOT_BUILT("set page"); }
void StoryBookTable::Reset() { NOT_BUILT("reset"); }
void StoryBookTable::Load(int32_t) { NOT_BUILT("load"); }
