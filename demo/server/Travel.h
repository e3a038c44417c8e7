// A player's ways from map to map.
#pragma once

#include "core/Registered.h"

#include <cstdint>

class GamePeer;

void MoveToMap(GamePeer& player, int32_t map, int16_t x, int16_t y);

// Who has a gate hears when a player stands in one.
struct GateVisit
{
    void (*hear)(GamePeer& player, int32_t gate);
};
#define ON_GATE(function) static const Registered<GateVisit> gate_##function({ &function })
