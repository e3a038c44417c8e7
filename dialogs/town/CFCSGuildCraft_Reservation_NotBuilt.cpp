/*
 * Gives FillReservations a body made of NOT_BUILT and its name.
 */
#include "core/NotBuilt.h"
#include "dialogs/town/CFCSGuildCraft_Reservation.h"

void CFCSGuildCraft_Reservation::FillReservations() { NOT_BUILT("CFCSGuildCraft_Reservation::FillReservations"); }
