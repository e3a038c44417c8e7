/*
 * SetRankList leaves the message unread and passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/FEventContentsRankListDlg.h"

void FEventContentsRankListDlg::SetRankList(const cltMsg&) { NOT_BUILT("FEventContentsRankListDlg::SetRankList"); }
