/*
 * Passes RunSpecialStep on to NOT_BUILT with a description; its arguments go unused.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CFShortCutMenuDlg.h"

void CFShortCutMenuDlg::RunSpecialStep(int32_t, bool) { NOT_BUILT("buttons of the menu that ask the server first"); }
