// The fight of guilds, east against west: who applies, how it stands, what its commanders say.
#pragma once

#include "core/WhoIds.h"
#include "net/TextField.h"
#include "net/records/ItemUpdate.h"

#include <cstddef>
#include <cstdint>

struct GuildFightStatus // GAMEMSG_RESPONSE_GFSTATUS
{
    int16_t status = 0;
    int16_t tellsEnd = 0;
    int32_t unused4 = 0;
    ItemBytes prize;
    int32_t milliseconds = 0; // that it lasts
};
static_assert(offsetof(GuildFightStatus, milliseconds) == 64);

struct GuildFightState // GAMEMSG_RESPONSE_GFPLAYSTATUS
{
    int32_t eastVillage = 0, westVillage = 0;
    struct
    {
        int32_t east = 0, west = 0;
    } fighters, fallen, generals;
};
static_assert(sizeof(GuildFightState) == 32);

struct GuildFightTeam // GAMEMSG_RESPONSE_GFTEAMINFO
{
    static constexpr int32_t kGuilds = 300;

    TextField<20> names[kGuilds];
    int32_t values[kGuilds] = {}; // points that they staked
};

struct CommanderWords // GAMEMSG_RESPONSE_COMMENDERMSG
{
    int16_t unused0 = 0;
    TextField<100> text;
    uint8_t side = 0;
};
static_assert(offsetof(CommanderWords, side) == 202);

struct GuildFightEvent // GAMEMSG_RESPONSE_GFCHATDATA
{
    uint8_t side = 0, kind = 0, unused2[2] = {};
    int32_t first = 0, second = 0, otherSide = 0;
};
static_assert(sizeof(GuildFightEvent) == 16);

// --- Requests ---

struct GuildFightApplication // GAMEMSG_REQUEST_GFAPPLY
{
    CharId charId;
    int32_t points = 0;
};
