/*
 * Gives SetEventId and SetRanking bodies that ignore their arguments and report their names
 * through NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/event/CFHistoryInvasionEventRankDlg.h"

void CFHistoryInvasionEventRankDlg::SetEventId(int32_t) { NOT_BUILT("CFHistoryInvasionEventRankDlg::SetEventId"); }
void CFHistoryInvasionEventRankDlg::SetRanking(const cltMsg&)
{
    NOT_BUILT("CFHistoryInvasionEventRankDlg::SetRanking");
}
