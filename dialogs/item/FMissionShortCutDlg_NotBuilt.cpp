/*
 * Gives ResetAll a body that only calls NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/item/FMissionShortCutDlg.h"

void FMissionShortCutDlg::ResetAll() { NOT_BUILT("FMissionShortCutDlg::ResetAll"); }
