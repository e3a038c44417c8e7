// What the server tells those who fight the boss of a whole world.
#pragma once

#include "net/TextField.h"

#include <cstddef>
#include <cstdint>

#pragma pack(push, 4)
struct WorldBossStatus // GAMEMSG_RESPONSE_WORLDBOSS_STATUS
{
    int32_t boss = 0; // kind
    int32_t unused4 = 0;
    int64_t life = 0, maxLife = 0;
    int32_t bars = 0; // that show it
};
#pragma pack(pop)
static_assert(sizeof(WorldBossStatus) == 28);

struct WorldBossRanking // GAMEMSG_RESPONSE_WORLDBOSS_DAMAGE_METER
{
    static constexpr int32_t kRankings = 2, kPlaces = 5;

    int32_t ranking = 0;
    TextField<260> names[kPlaces];
    int32_t unused2604 = 0;
    int64_t damages[kPlaces] = {};
    int32_t ownPlace = 0;
    int32_t unused2652 = 0;
    int64_t ownDamage = 0;
};
static_assert(offsetof(WorldBossRanking, damages) == 2608 && sizeof(WorldBossRanking) == 2664);

struct WorldBossDeath // GAMEMSG_RESPONSE_WORLDBOSS_DEATH
{
    TextField<260> killer;
    int32_t boss = 0;
};

struct WorldBossEvent // GAMEMSG_RESPONSE_GUILDINDUN_WORLDBOSS_SUBEVENT
{
    int32_t event = 0; // 0 … 8
    uint8_t alternate = 0;
};
