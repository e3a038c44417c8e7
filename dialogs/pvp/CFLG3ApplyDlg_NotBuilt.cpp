/*
 * Gives the setters of the apply dialog and its auto battle request bodies that drop their
 * arguments and pass their own names to NOT_BUILT. No status, reward or round is stored by them,
 * and SendAutoBattleRequest builds no message of its own.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFLG3ApplyDlg.h"

void CFLG3ApplyDlg::SetStatus(int32_t, int32_t) { NOT_BUILT("CFLG3ApplyDlg::SetStatus"); }
void CFLG3ApplyDlg::SetApplyInfo(uint32_t, int32_t) { NOT_BUILT("CFLG3ApplyDlg::SetApplyInfo"); }
void CFLG3ApplyDlg::SetNotice(const char16_t*, const char16_t*, bool) { NOT_BUILT("CFLG3ApplyDlg::SetNotice"); }
void CFLG3ApplyDlg::SetNextLeague(uint32_t) { NOT_BUILT("CFLG3ApplyDlg::SetNextLeague"); }
void CFLG3ApplyDlg::SetRewards(const cltMsg&) { NOT_BUILT("CFLG3ApplyDlg::SetRewards"); }
void CFLG3ApplyDlg::SetRound(int32_t, int32_t, const char16_t*, bool) { NOT_BUILT("CFLG3ApplyDlg::SetRound"); }
void CFLG3ApplyDlg::SendAutoBattleRequest() { NOT_BUILT("CFLG3ApplyDlg::SendAutoBattleRequest"); }
