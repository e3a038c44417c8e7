/*
 * SetRates takes no values and only hands its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/item/CFSpecialStrengthenDlg.h"

void CFSpecialStrengthenDlg::SetRates() { NOT_BUILT("CFSpecialStrengthenDlg::SetRates"); }
