/*
 * Defines SetInvite as a body that ignores its arguments and passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFRaidGroupInviteSelectDlg.h"

void CFRaidGroupInviteSelectDlg::SetInvite(const char16_t*, int32_t, int16_t)
{
    NOT_BUILT("CFRaidGroupInviteSelectDlg::SetInvite");
}
