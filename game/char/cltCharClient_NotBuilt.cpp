/*
 * Answers a reserve swap with the NOT_BUILT notice alone.
 */
#include "game/char/cltCharClient.h"

#include "core/NotBuilt.h"

void cltCharClient::RequestReserveSwap(int32_t, bool) { NOT_BUILT("request reserve swap"); }
