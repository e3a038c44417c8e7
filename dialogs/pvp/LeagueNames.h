// Names of the classes in which leagues are fought.
#pragma once

#include <cstdint>

const char16_t* GetLeagueClassName(int32_t leagueClass); // null for one without a name

struct LeagueRecord
{
    static constexpr int32_t kResults = 20;

    uint8_t leagueClass = 0, unused1[3] = {};
    int32_t count = 0;            // of all fights
    uint8_t isWon[kResults] = {}; // the last ones
};
LeagueRecord GetOwnLeague();
