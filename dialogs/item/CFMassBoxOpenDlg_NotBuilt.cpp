/*
 * Each body only hands its own qualified name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/item/CFMassBoxOpenDlg.h"

void CFMassBoxOpenDlg::ClearBox() { NOT_BUILT("CFMassBoxOpenDlg::ClearBox"); }
CDUIListView* CFMassBoxOpenDlg::GetBoxListView() const { return NOT_BUILT("CFMassBoxOpenDlg::GetBoxListView"); }
