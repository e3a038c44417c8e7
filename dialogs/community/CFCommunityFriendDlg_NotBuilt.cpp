/*
 * Defines RefreshList and SetGreeting to pass their own names to NOT_BUILT and do nothing else.
 */
#include "core/NotBuilt.h"
#include "dialogs/community/CFCommunityFriendDlg.h"

void CFCommunityFriendDlg::RefreshList() { NOT_BUILT("CFCommunityFriendDlg::RefreshList"); }
void CFCommunityFriendDlg::SetGreeting(const char16_t*, const char16_t*, int32_t)
{
    NOT_BUILT("CFCommunityFriendDlg::SetGreeting");
}
