/*
 * The method here does nothing but pass its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/event/CFEventMapDlg.h"

void CFEventMapDlg::ConfirmWarp() { NOT_BUILT("CFEventMapDlg::ConfirmWarp"); }
