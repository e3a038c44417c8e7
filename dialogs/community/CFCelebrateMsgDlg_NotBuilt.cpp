/*
 * The one body here only passes its own name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/community/CFCelebrateMsgDlg.h"

void CFCelebrateMsgDlg::AddMessage(const void*) { NOT_BUILT("CFCelebrateMsgDlg::AddMessage"); }
