/*
 * Gives bodies that consist only of NOT_BUILT with the qualified name; their unnamed parameters go
 * unused.
 */
#include "core/NotBuilt.h"
#include "dialogs/housing/CFHousePreviewDlg.h"

void CFHousePreviewDlg::SetPreviewState(int32_t, int32_t, int32_t) { NOT_BUILT("CFHousePreviewDlg::SetPreviewState"); }
void CFHousePreviewDlg::RelocateDecoration(int32_t) { NOT_BUILT("CFHousePreviewDlg::RelocateDecoration"); }
