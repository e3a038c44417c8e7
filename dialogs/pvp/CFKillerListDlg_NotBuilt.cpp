/*
 * Defines FillKillerList as a body that adds no rows and only passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFKillerListDlg.h"

void CFKillerListDlg::FillKillerList() { NOT_BUILT("CFKillerListDlg::FillKillerList"); }
