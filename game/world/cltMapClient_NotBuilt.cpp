/*
 * Answers the map-loaded call through NOT_BUILT; neither argument is read.
 */
#include "game/world/cltMapClient.h"

#include "core/NotBuilt.h"

void cltMapClient::OnMapLoaded(const char*, int32_t) { NOT_BUILT("on Map Loaded"); }
