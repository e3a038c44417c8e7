/*
 * Gives SetScene and ShowJob bodies that only invoke NOT_BUILT with their names.
 */
#include "core/NotBuilt.h"
#include "dialogs/event/CFNIFBackDlg.h"

void CFNIFBackDlg::SetScene(int32_t) { NOT_BUILT("CFNIFBackDlg::SetScene"); }
void CFNIFBackDlg::ShowJob(int32_t) { NOT_BUILT("CFNIFBackDlg::ShowJob"); }
