/*
 * Gives seven methods of the relay's form a body that hands the method's own name to NOT_BUILT.
 * Their arguments stay unread, nothing is sent from here, and the round, flags and limits of the
 * form keep their values.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFWeekTMItsRelayDlg.h"

void CFWeekTMItsRelayDlg::SetStatus(int32_t, int32_t) { NOT_BUILT("CFWeekTMItsRelayDlg::SetStatus"); }
void CFWeekTMItsRelayDlg::SetApplyInfo(uint32_t, int32_t) { NOT_BUILT("CFWeekTMItsRelayDlg::SetApplyInfo"); }
void CFWeekTMItsRelayDlg::SetNotice(const char16_t*, const char16_t*, bool)
{
    NOT_BUILT("CFWeekTMItsRelayDlg::SetNotice");
}
void CFWeekTMItsRelayDlg::SetNextLeague(uint32_t) { NOT_BUILT("CFWeekTMItsRelayDlg::SetNextLeague"); }
void CFWeekTMItsRelayDlg::SetRewards(const cltMsg&) { NOT_BUILT("CFWeekTMItsRelayDlg::SetRewards"); }
void CFWeekTMItsRelayDlg::SetRound(int32_t, int32_t, const char16_t*, bool)
{
    NOT_BUILT("CFWeekTMItsRelayDlg::SetRound");
}
void CFWeekTMItsRelayDlg::SendAutoBattleRequest() { NOT_BUILT("CFWeekTMItsRelayDlg::SendAutoBattleRequest"); }
