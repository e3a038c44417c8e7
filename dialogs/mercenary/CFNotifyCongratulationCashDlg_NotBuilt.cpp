/*
 * Gives ShowItemGainNotice a body that just passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/mercenary/CFNotifyCongratulationCashDlg.h"

void ShowItemGainNotice(const cltItem&, const char16_t*, int32_t) { NOT_BUILT("ShowItemGainNotice"); }
