/*
 * Sends the title table's text, ownership, mark and ranking calls to NOT_BUILT. LoadMarks is among
 * them, and in cltTitleTable.cpp the constructor calls it.
 */
#include "game/char/cltTitleTable.h"

#include "core/NotBuilt.h"

const char16_t* cltTitleTable::GetTitleText(int32_t) const { return NOT_BUILT("get title text"); }
bool cltTitleTable::HasTitle(int32_t, int32_t) const { return NOT_BUILT("has title"); }
const TitleMark* cltTitleTable::GetTitleMark(int32_t) const { return NOT_BUILT("get title mark"); }
void cltTitleTable::SetRanking(const SellExpRankRow (&)[10]) { NOT_BUILT("set ranking"); }
void cltTitleTable::LoadMarks() { NOT_BUILT("load marks"); }
