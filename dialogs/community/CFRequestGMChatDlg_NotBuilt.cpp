/*
 * Holds a body for SetRequester that just passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/community/CFRequestGMChatDlg.h"

void CFRequestGMChatDlg::SetRequester(const char16_t*) { NOT_BUILT("CFRequestGMChatDlg::SetRequester"); }
