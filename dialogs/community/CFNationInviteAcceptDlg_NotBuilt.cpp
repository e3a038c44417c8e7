/*
 * Gives SetInvitation a body that only passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/community/CFNationInviteAcceptDlg.h"

void CFNationInviteAcceptDlg::SetInvitation(const cltMsg&) { NOT_BUILT("CFNationInviteAcceptDlg::SetInvitation"); }
