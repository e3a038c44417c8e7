/*
 * Gives AddMessage a body that ignores both arguments and reports its name through NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/event/CFHistoryInvasionEventMsgDlg.h"

void CFHistoryInvasionEventMsgDlg::AddMessage(const char16_t*, bool)
{
    NOT_BUILT("CFHistoryInvasionEventMsgDlg::AddMessage");
}
