/*
 * The body of RecheckSlots hands its own name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/item/CFRideStrengthenDlg.h"

void CFRideStrengthenDlg::RecheckSlots() { NOT_BUILT("CFRideStrengthenDlg::RecheckSlots"); }
