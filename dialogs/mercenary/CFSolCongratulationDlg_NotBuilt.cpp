/*
 * Calling this Show overload does nothing but report through NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/mercenary/CFSolCongratulationDlg.h"

void CFSolCongratulationDlg::Show(const int32_t*, uint8_t) { NOT_BUILT("CFSolCongratulationDlg::Show"); }
