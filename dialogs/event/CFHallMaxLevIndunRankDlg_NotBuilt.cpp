/*
 * Gives SetRanking a body that only reports its own name through NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/event/CFHallMaxLevIndunRankDlg.h"

void CFHallMaxLevIndunRankDlg::SetRanking(const cltMsg&) { NOT_BUILT("CFHallMaxLevIndunRankDlg::SetRanking"); }
