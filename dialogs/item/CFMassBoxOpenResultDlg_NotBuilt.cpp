/*
 * Both methods leave the message unread; each body only passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/item/CFMassBoxOpenResultDlg.h"

void CFMassBoxOpenResultDlg::ShowOpenResult(const cltMsg&) { NOT_BUILT("CFMassBoxOpenResultDlg::ShowOpenResult"); }
void CFMassBoxOpenResultDlg::ShowBreakResult(const cltMsg&) { NOT_BUILT("CFMassBoxOpenResultDlg::ShowBreakResult"); }
