// What the player asks for in and around dungeons.
#pragma once

#include <cstdint>

struct IndunRankRequest
{
    int32_t key = 0, page = 0, current = 0;
};

struct GuildIndunRankRequest
{
    uint8_t isNation = 0, unused[3] = {};
    int32_t group = 0, page = 0, current = 0;
};
static_assert(sizeof(GuildIndunRankRequest) == 16);

struct GuildIndunOwnRankRequest
{
    uint8_t isNation = 0, unused[3] = {};
    int32_t dungeon = 0;
};

struct AtlasStoneRequest
{
    int32_t useKind = 0, value = 0;
};
