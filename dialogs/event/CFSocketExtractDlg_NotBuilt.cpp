/*
 * Gives two methods of the socket dialog bodies that only invoke NOT_BUILT with their names.
 */
#include "core/NotBuilt.h"
#include "dialogs/event/CFSocketExtractDlg.h"

void CFSocketExtractDlg::SelectMaterial(int32_t) { NOT_BUILT("CFSocketExtractDlg::SelectMaterial"); }
void CFSocketExtractDlg::ConfirmExtract() { NOT_BUILT("CFSocketExtractDlg::ConfirmExtract"); }
