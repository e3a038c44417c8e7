/*
 * Defines Open so that it ignores its slot and only invokes NOT_BUILT with its own name.
 */
#include "core/NotBuilt.h"
#include "dialogs/mercenary/CFSolRentalTimeExtensionDlg.h"

void CFSolRentalTimeExtensionDlg::Open(int32_t) { NOT_BUILT("CFSolRentalTimeExtensionDlg::Open"); }
