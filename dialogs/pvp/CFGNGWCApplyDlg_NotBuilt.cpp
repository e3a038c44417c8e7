/*
 * For the championship form's status, application, notices, league, rewards and rounds, and for
 * the auto battle request: each body hands its own name to NOT_BUILT and does nothing else. The
 * parameters are not read, so nothing is stored or sent.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFGNGWCApplyDlg.h"

void CFGNGWCApplyDlg::SetStatus(int32_t, int32_t) { NOT_BUILT("CFGNGWCApplyDlg::SetStatus"); }
void CFGNGWCApplyDlg::SetApplyInfo(uint32_t, int32_t) { NOT_BUILT("CFGNGWCApplyDlg::SetApplyInfo"); }
void CFGNGWCApplyDlg::SetNotice(const char16_t*, const char16_t*, bool) { NOT_BUILT("CFGNGWCApplyDlg::SetNotice"); }
void CFGNGWCApplyDlg::SetNextLeague(uint32_t) { NOT_BUILT("CFGNGWCApplyDlg::SetNextLeague"); }
void CFGNGWCApplyDlg::SetRewards(const cltMsg&) { NOT_BUILT("CFGNGWCApplyDlg::SetRewards"); }
void CFGNGWCApplyDlg::SetRound(int32_t, int32_t, const char16_t*, bool) { NOT_BUILT("CFGNGWCApplyDlg::SetRound"); }
void CFGNGWCApplyDlg::SendAutoBattleRequest() { NOT_BUILT("CFGNGWCApplyDlg::SendAutoBattleRequest"); }
