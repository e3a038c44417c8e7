/*
 * Gives QueueRequest a body that holds only the NOT_BUILT marker.
 */
#include "core/NotBuilt.h"
#include "dialogs/community/CFFriendAddAcceptDlg.h"

void CFFriendAddAcceptDlg::QueueRequest(int32_t, const char16_t*) { NOT_BUILT("CFFriendAddAcceptDlg::QueueRequest"); }
