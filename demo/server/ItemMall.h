// What comes to a player from outside the game's own trade.
#pragma once

#include <cstdint>

class GamePeer;
class cltItem;

void AddParcel(GamePeer& receiver, const cltItem& thing); // waits among his received things
void AddCrystals(GamePeer& player, int32_t count);        // his account's cash
