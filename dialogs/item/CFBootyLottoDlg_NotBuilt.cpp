/*
 * Defines SetLottoItem and SetLottoBonus with NOT_BUILT as their whole bodies; arguments go
 * unused.
 */
#include "core/NotBuilt.h"
#include "dialogs/item/CFBootyLottoDlg.h"

void CFBootyLottoDlg::SetLottoItem(int32_t, int32_t) { NOT_BUILT("CFBootyLottoDlg::SetLottoItem"); }
void CFBootyLottoDlg::SetLottoBonus(int32_t) { NOT_BUILT("CFBootyLottoDlg::SetLottoBonus"); }
