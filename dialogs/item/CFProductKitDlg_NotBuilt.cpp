/*
 * Gives StartPackProgress a body that only invokes NOT_BUILT with its name.
 */
#include "core/NotBuilt.h"
#include "dialogs/item/CFProductKitDlg.h"

void CFProductKitDlg::StartPackProgress() { NOT_BUILT("CFProductKitDlg::StartPackProgress"); }
