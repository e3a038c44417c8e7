// Where the villagers are, for those whose rules speak of one; they go by their kinds.
#pragma once

#include "core/Geometry.h"
#include "core/WhoIds.h"

class GamePeer;

bool IsNearVillager(const GamePeer& player, int32_t kind, int32_t reach); // tiles
bool FindVillager(int32_t kind, CharId& id, Point& tile);
void HoldVillager(int32_t kind, float seconds);                     // he stays where he is
const char16_t* FindMillersName(CharId charId);                     // in Millbrook; null: somebody else
const char16_t* FindStrangersName(GamePeer& player, CharId charId); // who passes by
