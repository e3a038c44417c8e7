/*
 * Defines Open with NOT_BUILT as its whole body; arguments go unused.
 */
#include "core/NotBuilt.h"
#include "dialogs/item/CFChangeServerListDlg.h"

void CFChangeServerListDlg::Open(int32_t, int32_t, const char16_t*) { NOT_BUILT("CFChangeServerListDlg::Open"); }
