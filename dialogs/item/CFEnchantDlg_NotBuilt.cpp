#include "core/NotBuilt.h"
#include "dialogs/item/CFEnchantDlg.h"

void CFEnchantDlg::SetEntries(const ItemEntry*) { NOT_BUILT("CFEnchantDlg::SetEntries"); }
