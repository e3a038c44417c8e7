/*
 * Three methods of the settings ignore their arguments and pass their names to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CFConfigDlg.h"

void CFConfigDlg::SelectPage(int32_t) { NOT_BUILT("CFConfigDlg::SelectPage"); }
void CFConfigDlg::SetPlayTime(int32_t) { NOT_BUILT("CFConfigDlg::SetPlayTime"); }
void CFConfigDlg::SetGreeting(const char16_t*) { NOT_BUILT("CFConfigDlg::SetGreeting"); }
