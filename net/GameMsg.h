// The types of the messages that the game server sends.
#pragma once

#include <cstdint>

enum GameMsg : uint16_t
{
#define GAMEMSG(id, name) name = id,
#include "net/GameMsgList.inc"
#undef GAMEMSG
};
