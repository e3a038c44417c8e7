/*
 * Defines SetResultItem with NOT_BUILT as its whole body; the id goes unused.
 */
#include "core/NotBuilt.h"
#include "dialogs/item/CFChangeEquipDlg.h"

void CFChangeEquipDlg::SetResultItem(int32_t) { NOT_BUILT("CFChangeEquipDlg::SetResultItem"); }
