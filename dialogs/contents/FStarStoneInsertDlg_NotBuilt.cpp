/*
 * The item isn't read; ApplyResult passes its own name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/FStarStoneInsertDlg.h"

void FStarStoneInsertDlg::ApplyResult(const ItemEntry&) { NOT_BUILT("FStarStoneInsertDlg::ApplyResult"); }
