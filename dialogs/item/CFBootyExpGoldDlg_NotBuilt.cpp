/*
 * Defines ShowExpGold with NOT_BUILT as its whole body; both amounts go unused.
 */
#include "core/NotBuilt.h"
#include "dialogs/item/CFBootyExpGoldDlg.h"

void CFBootyExpGoldDlg::ShowExpGold(int64_t, int64_t) { NOT_BUILT("CFBootyExpGoldDlg::ShowExpGold"); }
