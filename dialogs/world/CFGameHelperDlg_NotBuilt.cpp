/*
 * Both functions here only pass their own names to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CFGameHelperDlg.h"

void CFGameHelperDlg::SelectTopic(int32_t) { NOT_BUILT("CFGameHelperDlg::SelectTopic"); }
void ShowGameHelper(int32_t) { NOT_BUILT("ShowGameHelper"); }
