// Mercenaries go from one character of an account to another.
#pragma once

#include "core/WhoIds.h"
#include "net/GameRequest.h"
#include "net/TextField.h"
#include "net/records/PickedPlaces.h"

#include <cstddef>
#include <cstdint>

struct AccountSolSending
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_ACCOUNTSOLTRANS_SET;

    int32_t person = 0; // who gets him
    TextField<24> name;
    SquadPlace32 place; // of the sender
    int32_t values56[2] = {};
    int32_t withTicket = 0;
    int32_t unused68 = 0;
};
static_assert(sizeof(AccountSolSending) == 72);

struct AccountSolSent // GAMEMSG_RESPONSE_ACCOUNTSOLTRANS_SET
{
    int32_t result = 0;
    CharId charId;
};

struct WaitingAccountSol // a hundred of them: GAMEMSG_RESPONSE_ACCOUNTSOLTRANS_GET
{
    int32_t id = 0; // 0: nobody
    TextField<24> sender;
    int32_t unused52[4] = {};
    TextField<24> name; // empty: his kind's
    int32_t unused116 = 0;
    int32_t value = 0;
    int32_t kind = 0;
    int16_t level = 0;
    uint8_t unused130[22] = {};
};
static_assert(offsetof(WaitingAccountSol, level) == 128 && sizeof(WaitingAccountSol) == 152);

struct AccountSolTaking
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_ACCOUNTSOLTRANS_DELETE;

    int32_t id = 0, value = 0, kind = 0;
    int32_t unused12 = 0;
};
static_assert(sizeof(AccountSolTaking) == 16);

struct AccountSolRecord // a hundred of them: GAMEMSG_RESPONSE_ACCOUNTSOLTRANS_LISTGET
{
    int16_t index = 0;
    TextField<24> name; // of the other character
    int32_t world = 0;
    int32_t kind = 0; // 0: no record
    int16_t level = 0;
    int64_t time = 0; // seconds since 1970
};
static_assert(offsetof(AccountSolRecord, world) == 52 && sizeof(AccountSolRecord) == 72);

inline constexpr size_t kAccountSols = 100;
