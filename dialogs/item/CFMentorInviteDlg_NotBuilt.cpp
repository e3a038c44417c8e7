/*
 * The body ignores both arguments and only names itself to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/item/CFMentorInviteDlg.h"

void CFMentorInviteDlg::SetInvitation(const char16_t*, int32_t) { NOT_BUILT("CFMentorInviteDlg::SetInvitation"); }
