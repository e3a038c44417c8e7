// What battlefields have brought the player: fame, and how often he has been on each.
#pragma once

#include "game/KeptMsg.h"
#include "net/GameMsg.h"

inline int32_t GetFamePoints()
{
    const cltMsg* const told = FindKeptMsg(GAMEMSG_RESPONSE_BF_FAMEPOINT);
    return told ? told->Body<int32_t>().value_or(0) : 0;
}

inline int32_t CountFieldVisits(int32_t map)
{
    constexpr int32_t kMaps = 20;
    struct Visits
    {
        int32_t maps[kMaps], counts[kMaps];
    };
    const cltMsg* const told = FindKeptMsg(GAMEMSG_RESPONSE_BF_USEINFO);
    const auto visits = told ? told->Body<Visits>() : std::nullopt;
    for (int32_t i = 0; visits && i < kMaps; i++)
        if (visits->maps[i] == map)
            return visits->counts[i];
    return 0;
}
