/*
 * SetEventState leaves the state unread and passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/CFEventOXQuizApplyDlg.h"

void CFEventOXQuizApplyDlg::SetEventState(int32_t) { NOT_BUILT("CFEventOXQuizApplyDlg::SetEventState"); }
