// The types of all messages between client and game server.
#pragma once

#include <cstdint>

enum GameMsg : uint16_t
{
#define GAMEMSG(id, name) name = id,
#include "net/GameMsgList.inc"
#include "net/GameRequestList.inc"
#undef GAMEMSG
};
