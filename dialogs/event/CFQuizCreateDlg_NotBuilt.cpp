/*
 * A body for OpenWithItem that only reports to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/event/CFQuizCreateDlg.h"

void CFQuizCreateDlg::OpenWithItem(int32_t, int32_t) { NOT_BUILT("CFQuizCreateDlg::OpenWithItem"); }
