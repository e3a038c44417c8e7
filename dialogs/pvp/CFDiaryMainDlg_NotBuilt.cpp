/*
 * SetEventMode ignores both values and hands its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFDiaryMainDlg.h"

void CFDiaryMainDlg::SetEventMode(bool, float) { NOT_BUILT("CFDiaryMainDlg::SetEventMode"); }
