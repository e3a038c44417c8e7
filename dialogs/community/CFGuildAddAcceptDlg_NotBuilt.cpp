/*
 * Gives the Ask overload a body that only reports NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/community/CFGuildAddAcceptDlg.h"

void CFGuildAddAcceptDlg::Ask(int32_t, int32_t, const char16_t*, const char16_t*)
{
    NOT_BUILT("CFGuildAddAcceptDlg::Ask");
}
