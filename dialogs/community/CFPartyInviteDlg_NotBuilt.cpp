/*
 * These invitation functions ignore their arguments and only pass their own names to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/community/CFPartyInviteDlg.h"

void CFPartyInviteDlg::OnCreateInvite(int32_t, const char16_t*, uint8_t)
{
    NOT_BUILT("CFPartyInviteDlg::OnCreateInvite");
}
void CFPartyInviteDlg::OnInvite(const char16_t*, int32_t, int32_t, uint8_t) { NOT_BUILT("CFPartyInviteDlg::OnInvite"); }
