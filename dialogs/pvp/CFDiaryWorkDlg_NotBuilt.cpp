/*
 * SetNew ignores its value and hands its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFDiaryWorkDlg.h"

void CFDiaryWorkDlg::SetNew(bool) { NOT_BUILT("CFDiaryWorkDlg::SetNew"); }
