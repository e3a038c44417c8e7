// What the player asks of somebody he points at. Who stands in a house is named by his person id, everybody else by his
// character id.
#pragma once

#include <cstdint>

struct TradeWithPersonRequest
{
    static constexpr uint16_t kType = 3504;

    int32_t charId = 0, personId = 0;
    uint32_t unused8 = 0;
};

struct PartyInviteRequest
{
    static constexpr uint16_t kType = 3685;

    int32_t charId = 0, personId = 0;
    int32_t party = 0;
};

struct PersonInfoRequest // GAMEMSG_REQUEST_PERSONPRIVATEINFO and _PERSONALSHOPDATA
{
    uint16_t charId = 0, unused2 = 0;
    int32_t personId = 0;
};
static_assert(sizeof(PersonInfoRequest) == 8);

struct JoinBattleRequest
{
    static constexpr uint16_t kType = 3886;

    int32_t charId = 0;
    uint8_t withSquad = 0;
    uint8_t unused5[3] = {};
};
static_assert(sizeof(JoinBattleRequest) == 8);

struct MentoringRequest
{
    static constexpr uint16_t kType = 5087;

    int32_t value0 = 0;
    int32_t charId = 0;
};
