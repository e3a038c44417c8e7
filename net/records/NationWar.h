// A war between nations as its members follow it.
#pragma once

#include "core/WhoIds.h"
#include "net/TextField.h"

#include <cstddef>
#include <cstdint>

struct WarringNation
{
    NationId id; // none: a free row
    int32_t capital = 0;
    int32_t soldiers = 0, generals = 0;
    TextField<20> name;
};
static_assert(sizeof(WarringNation) == 56);

struct NationWarState // GAMEMSG_RESPONSE_NFMYNATION
{
    WarringNation own;
    WarringNation enemies[100];
    int32_t unused5656 = 0;
};
static_assert(sizeof(NationWarState) == 5660);

struct NationWarChange // GAMEMSG_RESPONSE_NFMYNATIONMINI
{
    enum Field : int32_t
    {
        kSoldiers = 0,
        kGenerals = 1,
        kGone = 2, // the enemy has given up
    };

    int32_t field = kSoldiers, value = 0;
    NationId nation; // the enemy
    int32_t isOwn = 0;
};

struct NationWarStatus // GAMEMSG_RESPONSE_NFSTATUS
{
    enum Kind : int32_t
    {
        kOver = 0,
        kBegins = 1,
        kTimeLeft = 5, // milliseconds
    };

    int32_t kind = kOver, value = 0;
};

struct NationWarGuilds // GAMEMSG_RESPONSE_NATIONINFODETAIL; its rows follow
{
    struct Row
    {
        GuildId guild; // below 0: none
        TextField<20> name;
        int32_t level = 0;
        int32_t deaths = 0, kills = 0;
    };

    uint8_t isEnemy = 0;
    uint8_t unused1[3] = {};
    NationId nation;
    int32_t rows = 0;
};
static_assert(sizeof(NationWarGuilds) == 12 && sizeof(NationWarGuilds::Row) == 56);

struct NationWarGuildsRequest
{
    static constexpr uint16_t kType = 4085;

    uint8_t isEnemy = 0;
    uint8_t unused1[3] = {};
    NationId nation;
};

inline constexpr uint16_t kRequestWarVillage = 4087; // the way to the own capital

struct NationWarResult // GAMEMSG_RESPONSE_NATIONWARRESULT
{
    uint8_t isWon = 0;
    TextField<20> nation;
    int64_t gold = 0;
    int32_t people = 0;
    int32_t village = 0;
    int32_t isLast = 0; // which of two texts tells it
};
static_assert(offsetof(NationWarResult, gold) == 48 && offsetof(NationWarResult, isLast) == 64);
