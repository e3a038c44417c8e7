/*
 * Gives OnNoticeSet and EnableImpeach bodies that only pass their names to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/community/CFNationChiefBaseDlg.h"

void CFNationChiefBaseDlg::OnNoticeSet() { NOT_BUILT("CFNationChiefBaseDlg::OnNoticeSet"); }
void CFNationChiefBaseDlg::EnableImpeach(bool) { NOT_BUILT("CFNationChiefBaseDlg::EnableImpeach"); }
