/*
 * Gives three methods of the roulette window bodies that only invoke NOT_BUILT with the method's
 * name.
 */
#include "core/NotBuilt.h"
#include "dialogs/trade/CFRouletteDlg.h"

void CFRouletteDlg::SetNpcValue(int32_t) { NOT_BUILT("CFRouletteDlg::SetNpcValue"); }
void CFRouletteDlg::SetFeeTable(const void*) { NOT_BUILT("CFRouletteDlg::SetFeeTable"); }
void CFRouletteDlg::ShowResult(uint8_t) { NOT_BUILT("CFRouletteDlg::ShowResult"); }
