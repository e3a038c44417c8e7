/*
 * Gives SetHouseTarget a body that only invokes NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/mercenary/CFSolChangeNameDlg.h"

void CFSolChangeNameDlg::SetHouseTarget(int64_t, int32_t) { NOT_BUILT("names of mercenaries in the house"); }
