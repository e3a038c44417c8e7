// The types of the messages that the client sends to the game server.
#pragma once

#include <cstdint>

enum GameRequest : uint16_t
{
#define GAMEMSG(id, name) name = id,
#define QUICK_GAMEMSG GAMEMSG
#include "net/GameRequestList.inc"
#undef QUICK_GAMEMSG
#undef GAMEMSG
};
