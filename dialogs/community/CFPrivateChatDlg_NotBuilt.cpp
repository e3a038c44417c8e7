/*
 * Both methods here do nothing but pass their own name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/community/CFPrivateChatDlg.h"

void CFPrivateChatDlg::InviteByName(const char16_t*) { NOT_BUILT("CFPrivateChatDlg::InviteByName"); }
int32_t CFPrivateChatDlg::GetSelectedMember() const { return NOT_BUILT("CFPrivateChatDlg::GetSelectedMember"); }
