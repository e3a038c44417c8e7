// With whom a player goes about.
#pragma once

#include "demo/server/Peer.h"

struct Party
{
    std::vector<CharId> members; // himself among them; empty: none
    CharId leader;
    uint8_t mode = 0;
};

bool IsInRaid(const GamePeer& player);
