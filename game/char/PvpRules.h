// When players may attack one another: what the server lays down for all of them.
#pragma once

#include <array>
#include <cstdint>

struct PvpRules
{
    enum Limit // lowest levels
    {
        EnemyGuild,
        Peaceful, // of one who does not fight players
        Target,
        Attacker,
        kLimits
    };

    std::array<int32_t, kLimits> levels{};
};
