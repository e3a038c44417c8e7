/*
 * Gives SetReservation a body that only names itself to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CFWarpReserveStateDlg.h"

void CFWarpReserveStateDlg::SetReservation(int32_t, int32_t) { NOT_BUILT("CFWarpReserveStateDlg::SetReservation"); }
