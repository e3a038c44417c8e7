/*
 * Gives Highlight a body that only passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/mercenary/CFBookMarkDlg.h"

void CFBookMarkDlg::Highlight(int32_t) { NOT_BUILT("CFBookMarkDlg::Highlight"); }
