/*
 * Each body here passes its own name to NOT_BUILT and does nothing else.
 */
#include "core/NotBuilt.h"
#include "dialogs/community/CFAniEmoticonDlg.h"

void CFAniEmoticonDlg::SetReceiver(CDialogEmoticonInputInterface*) { NOT_BUILT("CFAniEmoticonDlg::SetReceiver"); }
void CloseAniEmoticonDlg() { NOT_BUILT("CloseAniEmoticonDlg"); }
