// Who did what in the present dungeon of a guild or a nation.
#pragma once

#include "core/WhoIds.h"
#include "net/TextField.h"

#include <cstddef>
#include <cstdint>

// Nations and guilds number their owners separately, so an id means nothing without kind. The
// constructors set kind from the type of the id: GuildId 7 with dungeon 2 gives kind 1, owner 7,
// dungeon 2.
struct DungeonOfOwner
{
    enum Kind : int32_t
    {
        kOfNation = 0,
        kOfGuild = 1,
        kNone = 255,
    };
    DungeonOfOwner() = default;
    DungeonOfOwner(NationId nation, int32_t dungeon) : kind(kOfNation), owner(nation.value), dungeon(dungeon) {}
    DungeonOfOwner(GuildId guild, int32_t dungeon) : kind(kOfGuild), owner(guild.value), dungeon(dungeon) {}

    // Owner 0 and dungeon 0 pass; only negative numbers fail. A default object fails by its kind
    // alone, 255.
    bool IsValid() const { return (kind == kOfNation || kind == kOfGuild) && owner >= 0 && dungeon >= 0; }

    int32_t kind = kNone;
    int32_t owner = 0;
    int32_t dungeon = 0;
};

struct GuildContributionsRequest
{
    static constexpr uint16_t kType = 4177;

    DungeonOfOwner of;
    int32_t value12 = 1;
};
// Twelve bytes of DungeonOfOwner and one int32_t. A virtual function or a new field in
// DungeonOfOwner would break both requests.
static_assert(sizeof(GuildContributionsRequest) == 16);

struct PersonContributionsRequest
{
    static constexpr uint16_t kType = 4175;

    DungeonOfOwner of;
    int32_t page = 1, rows = 10;
};
static_assert(sizeof(PersonContributionsRequest) == 20);

// Row i is spread over guilds[i], levels[i] and points[i]. Test points[i] before using the others.
struct GuildContributions // GAMEMSG_RESPONSE_DUNGEONCONTRIBUTEGUILDINFO
{
    static constexpr int32_t kRows = 10;

    int32_t unused0 = 0;
    TextField<20> guilds[kRows];
    int32_t levels[kRows] = {};
    int32_t points[kRows] = {}; // 0: no row
};
static_assert(offsetof(GuildContributions, points) == 444);

struct PersonContributions // GAMEMSG_RESPONSE_DUNGEONCONTRIBUTEPERSONINFO
{
    static constexpr int32_t kRows = 10;

    int32_t unused0 = 0;
    TextField<24> names[kRows];
    TextField<20> guilds[kRows];
    int32_t points[kRows] = {}; // 0: no row
    int32_t page = 1, people = 0;
    int32_t ownRank = 0, ownPoints = 0;
};
// 4 + 10 * 48 + 10 * 40 = 884, as each character takes two bytes; points and four more numbers end
// at 940.
static_assert(offsetof(PersonContributions, points) == 884 && sizeof(PersonContributions) == 940);
