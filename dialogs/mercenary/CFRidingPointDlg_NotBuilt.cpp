/*
 * Gives SetMode and SelectItem bodies that hold only a NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/mercenary/CFRidingPointDlg.h"

void CFRidingPointDlg::SetMode(int32_t) { NOT_BUILT("CFRidingPointDlg::SetMode"); }
void CFRidingPointDlg::SelectItem() { NOT_BUILT("CFRidingPointDlg::SelectItem"); }
