/*
 * Three methods of the event mark have bodies here that ignore their arguments and pass names to
 * NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CFEventViewDlg.h"

void CFEventViewDlg::SetPremium(int32_t, int32_t) { NOT_BUILT("CFEventViewDlg::SetPremium"); }
void CFEventViewDlg::SetBonusLine(int32_t, int32_t) { NOT_BUILT("CFEventViewDlg::SetBonusLine"); }
void CFEventViewDlg::Refresh(int32_t) { NOT_BUILT("CFEventViewDlg::Refresh"); }
