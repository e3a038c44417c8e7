/*
 * Calling SetNpcName here does nothing but report through NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/mercenary/CFSolEmployDlg.h"

void CFSolEmployDlg::SetNpcName(int32_t) { NOT_BUILT("CFSolEmployDlg::SetNpcName"); }
