/*
 * Gives the 32-bit SetFee overload a body that only reports NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/community/CFGuildCreateDlg.h"

void CFGuildCreateDlg::SetFee(int32_t) { NOT_BUILT("CFGuildCreateDlg::SetFee"); }
