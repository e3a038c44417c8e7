// The nations of the demo world.
#pragma once

#include "demo/Foreign.h"

class GamePeer;

inline constexpr Given<NationId> kRiverLeague{ 1 }, kHillUnion{ 2 };

void TellNations(GamePeer& player); // all of them, and who is hostile to whom
