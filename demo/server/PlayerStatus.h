// What the server lets everybody know of a player: what he has applied for, what he is busy with.
#pragma once

#include "demo/server/Peer.h"
#include "game/char/cltCharStatus.h"

inline constexpr uint64_t kWillWatch = 0x8000; // a flag: a fight, as soon as it begins

void SetStatus(GamePeer& player, CharState states, uint64_t flags, bool on); // the others stay
