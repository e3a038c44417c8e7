/*
 * SetNpc reduced to its NOT_BUILT marker; link only one definition.
 */
#include "core/NotBuilt.h"
#include "dialogs/mercenary/CFLeagueSolRentalDlg.h"

void CFLeagueSolRentalDlg::SetNpc(int32_t) { NOT_BUILT("CFLeagueSolRentalDlg::SetNpc"); }
