// The nations of the demo world.
#pragma once

#include "core/WhoIds.h"

class GamePeer;

inline constexpr NationId kRiverLeague{ 1 }, kHillUnion{ 2 };

void TellNations(GamePeer& player); // all of them, and who is hostile to whom
