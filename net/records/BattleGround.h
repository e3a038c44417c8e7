// The battleground's messages: who takes part, what stands on its field, who won.
#pragma once

#include <cstddef>
#include <cstdint>

struct BattleGroundStatus
{
    int16_t status = 0;    // 0: none, 1: applied, 2: the application is closed
    int16_t applyKind = 0; // 1: for all servers' players
    uint32_t waitTime = 0; // milliseconds
};

struct BattleGroundMember
{
    int16_t character = -1;
    uint8_t unused2[2] = {};
    int32_t value4 = -1;
    int32_t team = -1;
    int32_t match = -1;
    int32_t value16 = 0, column20 = 0, value24 = 0;
    int32_t points = 0;
    int32_t captures = 0, column36 = 0, column40 = 0, column44 = 0, column48 = 0; // as the list of results has them
    uint8_t won = 0;
    uint8_t unused53[3] = {};
};
static_assert(offsetof(BattleGroundMember, points) == 28 && sizeof(BattleGroundMember) == 56);

struct BattleGroundInfo // and the members
{
    int32_t value0 = 0, value4 = 0;
    int32_t map = 0;
    int32_t members = 0;
    int32_t value16 = 0;
    int32_t timeLimit = 0; // seconds
};

struct BattleGroundState
{
    int32_t match = 0;
    int16_t state = 0;
};

struct BattleGroundAction // asked for and told alike
{
    int32_t object = 0;
    int32_t match = 0;
    int32_t character = 0;
    int32_t action = 0;
};

struct BattleGroundResult
{
    int32_t value0 = 0;
    int32_t winner = -1; // the team
    BattleGroundMember members[18];
};
static_assert(offsetof(BattleGroundResult, members) == 8);

struct BattleGroundNews // a line of the battleground's own chat
{
    int32_t character = -1, other = -1;
    int32_t team = -1, objectTeam = -1;
    int32_t kind = 0;
};
static_assert(sizeof(BattleGroundNews) == 20);

struct BattleGroundRewards // GAMEMSG_RESPONSE_REWARDITEMLIST, of the kind 11
{
    static constexpr int32_t kRows = 5;
    static constexpr uint8_t kKind = 11;

    uint8_t kind = kKind, unused1[3] = {};
    int32_t page = 1, pages = 1;
    struct
    {
        int16_t index = -1, unused2 = 0; // -1: empty
        int32_t item = 0, count = 0, price = 0;
    } rows[kRows];
};

struct BattleGroundRewardsRequest
{
    uint8_t kind = BattleGroundRewards::kKind, unused1[3] = {};
    int32_t page = 1;
};

struct BattleGroundExchange
{
    uint8_t kind = BattleGroundRewards::kKind, unused1[3] = {};
    int32_t points = 0, item = 0, count = 0;
};
static_assert(sizeof(BattleGroundExchange) == 16);
