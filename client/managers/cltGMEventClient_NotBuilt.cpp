/*
 * Defines SetSmokeVillages, which hands a text to NOT_BUILT.
 */
#include "client/managers/cltGMEventClient.h"
#include "core/NotBuilt.h"

void cltGMEventClient::SetSmokeVillages(std::span<const int16_t>, bool) { NOT_BUILT("smoke over invaded villages"); }
