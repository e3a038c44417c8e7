/*
 * Both methods just name themselves to NOT_BUILT and share no state, so their order doesn't matter
 * here.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/CFCorpsWaitDlg.h"

void CFCorpsWaitDlg::UpdatePortrait() { NOT_BUILT("CFCorpsWaitDlg::UpdatePortrait"); }
void CFCorpsWaitDlg::Reposition() { NOT_BUILT("CFCorpsWaitDlg::Reposition"); }
