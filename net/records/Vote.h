// The championship's vote: how many votes the candidates have, by nation.
#pragma once

#include <array>
#include <cstdint>

struct VoteCounts
{
    uint8_t candidate = 0, unused1[3] = {};
    std::array<int32_t, 6> votes{};
    uint8_t result = 0; // of a vote; in the list of all: this row is used
};
static_assert(sizeof(VoteCounts) == 32);

struct AllVotes // GAMEMSG_RESPONSE_VOTE_CANDIDATES
{
    VoteCounts candidates[30];
};
