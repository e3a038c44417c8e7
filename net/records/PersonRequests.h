// What the player asks of somebody he points at. Who stands in a house is named by his person id, everybody else by his
// character id.
#pragma once

#include "core/WhoIds.h"
#include "net/GameRequest.h"
#include "net/TextField.h"

#include <cstdint>

struct TradeWithPersonRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_PRIVATETRADE;

    CharId charId;
    PersonId personId;
    uint32_t unused8 = 0;
};

struct PartyInviteRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_PARTY_INVITE;

    CharId charId;
    PersonId personId;
    int32_t party = 0;
};

struct PersonInfoRequest // GAMEMSG_REQUEST_PERSONPRIVATEINFO and _PERSONALSHOPDATA
{
    ShortCharId charId;
    int16_t unused2 = 0;
    PersonId personId;
};
static_assert(sizeof(PersonInfoRequest) == 8);

struct PersonPrivateInfo // GAMEMSG_RESPONSE_PERSONPRIVATEINFO: what others may see of somebody
{
    static constexpr int32_t kMembers = 9;

    ShortCharId charId;
    TextField<24> name, guild;
    uint8_t guildLevel = 0, unused99 = 0;
    uint8_t playsAlone = 0; // the client fights for him
    std::byte unused101[259] = {};
    std::byte members[kMembers][976] = {}; // SolRecord
    uint16_t masterItems[10] = {};         // that he shows in place of what he wears
    uint32_t showFlags = 0;                // ShapeVisibility
    int32_t server = 0;
    int32_t showsEquipment = 0;
    std::byte worn[kMembers][25][56] = {}; // cltItem
};
static_assert(sizeof(PersonPrivateInfo) == 21'776);

struct JoinBattleRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_BATTLEJOINWAITPK;

    CharId charId;
    uint8_t withSquad = 0;
    uint8_t unused5[3] = {};
};
static_assert(sizeof(JoinBattleRequest) == 8);
