/*
 * Gives seven methods of the weekly form a body that does one thing: hand the method's own name to
 * NOT_BUILT. The parameters have no names because nothing reads them, and no state of the form
 * changes.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFWeekTMApplyDlg.h"

void CFWeekTMApplyDlg::SetStatus(int32_t, int32_t) { NOT_BUILT("CFWeekTMApplyDlg::SetStatus"); }
void CFWeekTMApplyDlg::SetApplyInfo(uint32_t, int32_t) { NOT_BUILT("CFWeekTMApplyDlg::SetApplyInfo"); }
void CFWeekTMApplyDlg::SetNotice(const char16_t*, const char16_t*, bool) { NOT_BUILT("CFWeekTMApplyDlg::SetNotice"); }
void CFWeekTMApplyDlg::SetNextLeague(uint32_t) { NOT_BUILT("CFWeekTMApplyDlg::SetNextLeague"); }
void CFWeekTMApplyDlg::SetRewards(const cltMsg&) { NOT_BUILT("CFWeekTMApplyDlg::SetRewards"); }
void CFWeekTMApplyDlg::SetRound(int32_t, int32_t, const char16_t*, bool) { NOT_BUILT("CFWeekTMApplyDlg::SetRound"); }
void CFWeekTMApplyDlg::SendAutoBattleRequest() { NOT_BUILT("CFWeekTMApplyDlg::SendAutoBattleRequest"); }
