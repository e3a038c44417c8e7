// The creature that guilds feed: what it eats, and how much each guild has done.
#pragma once

#include "core/WhoIds.h"
#include "net/TextField.h"

#include <cstddef>
#include <cstdint>

struct GuildPointsSeed // GAMEMSG_RESPONSE_GCP_SEEDINFO
{
    struct Food
    {
        int32_t unique = 0, count = 0;
    };

    int32_t unused0 = 0;
    CharId charId; // the creature
    Food foods[2];
};
static_assert(sizeof(GuildPointsSeed) == 24);

struct GuildPointsRank
{
    int32_t valid = 0;
    TextField<20> name;
    int32_t points = 0;
    int32_t unused48 = 0;
};
static_assert(sizeof(GuildPointsRank) == 52);

struct GuildPointsRanks // GAMEMSG_RESPONSE_GCP_GETLIST
{
    int32_t unused0 = 0;
    GuildPointsRank ranks[4]; // the first three, and the player's own guild
    int32_t count = 0;
    int32_t stage = 0; // 0..6, of the balloon
};
static_assert(offsetof(GuildPointsRanks, count) == 212);

struct GuildPointsGain // GAMEMSG_RESPONSE_GCP_ADDPOINT
{
    int32_t unused[2] = {};
    int32_t change = 0;
    int32_t value = 0;
};

struct GuildPointsError // GAMEMSG_RESPONSE_GCP_ERROR
{
    enum Kind : int32_t
    {
        kNoFood = 1,
        kNoGuild = 2,
    };

    int32_t unused0 = 0;
    int32_t kind = 0;
    int32_t unique = 0; // of the food
};

struct GuildPointsFeed // GAMEMSG_REQUEST_GCP_ADDPOINT
{
    int32_t unused0 = 0;
    int32_t food = 0; // 0 or 1
};
