/*
 * Gives SetHintType a body that only names itself to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CFTutorialDlg.h"

void CFTutorialDlg::SetHintType(int32_t) { NOT_BUILT("CFTutorialDlg::SetHintType"); }
