/*
 * No bubble is shown or hidden here; each body passes its own name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFBubbleGageDlg.h"

void CFBubbleGageDlg::ShowBubble(int32_t) { NOT_BUILT("CFBubbleGageDlg::ShowBubble"); }
void CFBubbleGageDlg::HideBubble(int32_t) { NOT_BUILT("CFBubbleGageDlg::HideBubble"); }
void CFBubbleGageDlg::ClearBubbles() { NOT_BUILT("CFBubbleGageDlg::ClearBubbles"); }
