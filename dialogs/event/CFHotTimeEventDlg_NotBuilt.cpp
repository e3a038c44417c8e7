/*
 * Gives the three notice methods bodies that show and queue nothing; each only reports its own
 * name through NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/event/CFHotTimeEventDlg.h"

void CFHotTimeEventDlg::SetRewardNotice(int32_t, int32_t) { NOT_BUILT("CFHotTimeEventDlg::SetRewardNotice"); }
void CFHotTimeEventDlg::ShowItemNotice(int32_t, const char16_t*, const char16_t*)
{
    NOT_BUILT("CFHotTimeEventDlg::ShowItemNotice");
}
void CFHotTimeEventDlg::ShowRewardNotice(const cltMsg&) { NOT_BUILT("CFHotTimeEventDlg::ShowRewardNotice"); }
