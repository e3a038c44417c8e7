// Where the hero may travel by himself.
#pragma once

#include "net/records/WorldMapWarp.h"

#include <cstdint>

bool MayTravelTo(int32_t map, bool tell); // tell: the player hears why not
bool IsTravelForbidden();                 // by a running event; the player hears it
bool IsHeldHere();                        // by a battleground, or by a stage; the player hears it
bool IsMapInstalled(int32_t map);         // patches bring maps one by one; the player hears that it is not there yet
void AskForWarp(const SystemWarpRequest& where); // to an installed map
