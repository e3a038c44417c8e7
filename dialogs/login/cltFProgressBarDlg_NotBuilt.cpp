/*
 * Gives the progress bar's public methods bodies that do nothing but invoke NOT_BUILT with the
 * method's own name.
 */
#include "core/NotBuilt.h"
#include "dialogs/login/cltFProgressBarDlg.h"

void cltFProgressBarDlg::Start(int32_t, float, Done, int32_t) { NOT_BUILT("cltFProgressBarDlg::Start"); }
void cltFProgressBarDlg::SetText(const char16_t*) { NOT_BUILT("cltFProgressBarDlg::SetText"); }
void cltFProgressBarDlg::Begin() { NOT_BUILT("cltFProgressBarDlg::Begin"); }
void cltFProgressBarDlg::CancelFor(int32_t) { NOT_BUILT("cltFProgressBarDlg::CancelFor"); }
