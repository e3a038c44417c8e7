/*
 * Gives the setters for status, application, play and reward bodies that only hand their own names
 * to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFGfApplyDlg.h"

void CFGfApplyDlg::SetStatus(int32_t, int32_t) { NOT_BUILT("CFGfApplyDlg::SetStatus"); }
void CFGfApplyDlg::SetApplyInfo(const cltMsg&) { NOT_BUILT("CFGfApplyDlg::SetApplyInfo"); }
void CFGfApplyDlg::SetPlayInfo(int32_t, uint32_t) { NOT_BUILT("CFGfApplyDlg::SetPlayInfo"); }
void CFGfApplyDlg::SetReward(int32_t) { NOT_BUILT("CFGfApplyDlg::SetReward"); }
