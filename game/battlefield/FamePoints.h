// The fame that battlefields have brought the player.
#pragma once

#include "game/KeptMsg.h"
#include "net/GameMsg.h"

inline int32_t GetFamePoints()
{
    const cltMsg* const told = FindKeptMsg(GAMEMSG_RESPONSE_BF_FAMEPOINT);
    return told ? told->Body<int32_t>().value_or(0) : 0;
}
