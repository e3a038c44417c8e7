/*
 * Bodies that only hand their own qualified name to NOT_BUILT; the list messages are taken unnamed
 * and never read.
 */
#include "core/NotBuilt.h"
#include "dialogs/login/CFAccountSolTransDlg.h"

void CFAccountSolTransDlg::RefreshSendButton() { NOT_BUILT("CFAccountSolTransDlg::RefreshSendButton"); }
void CFAccountSolTransDlg::SetReceiveList(const cltMsg&) { NOT_BUILT("CFAccountSolTransDlg::SetReceiveList"); }
void CFAccountSolTransDlg::SetRecordList(const cltMsg&) { NOT_BUILT("CFAccountSolTransDlg::SetRecordList"); }
