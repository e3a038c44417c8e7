/*
 * Open ignores its arguments and passes its own name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CFRightMouseMiniDlg.h"

void CFRightMouseMiniDlg::Open(int32_t, const char16_t*, int32_t, int32_t) { NOT_BUILT("CFRightMouseMiniDlg::Open"); }
