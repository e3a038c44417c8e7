/*
 * Gives the four-argument SetTarget a body that holds only NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/community/CFFriendMemoDlg.h"

void CFFriendMemoDlg::SetTarget(int32_t, const char16_t*, bool, int32_t) { NOT_BUILT("CFFriendMemoDlg::SetTarget"); }
