/*
 * Gives ShowText a body that only names itself to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CFTutorialMsgDlg.h"

void CFTutorialMsgDlg::ShowText(int32_t) { NOT_BUILT("CFTutorialMsgDlg::ShowText"); }
