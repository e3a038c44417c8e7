/*
 * Gives adding, checking and summing of reservations bodies that only return NOT_BUILT with a
 * label.
 */
#include "game/char/ReservationTable.h"

#include "core/NotBuilt.h"

int32_t ReservationTable::Add(uint8_t, uint8_t, int16_t, int16_t, int16_t) { return NOT_BUILT("add"); }
bool ReservationTable::CanReserve(uint8_t, uint8_t, const cltItem&) const { return NOT_BUILT("can reserve"); }
int32_t ReservationTable::Sum(uint8_t, uint8_t, int16_t) const { return NOT_BUILT("sum"); }
