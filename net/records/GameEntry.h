// The talk with the game server from its keys to the moment the player stands in the world. The entries of the
// character list and the own character's record have headers of their own.
#pragma once

#include "core/SysTime.h"
#include "core/WhoIds.h"
#include "net/TextField.h"

#include <cstddef>
#include <cstdint>

inline constexpr uint16_t kRequestAllCharInfo = 2797; // no body
inline constexpr uint16_t kRequestHeartbeat = 2950;   // no body
inline constexpr uint16_t kRequestSelectChar = 3010;
inline constexpr uint16_t kRequestGameLogin = 3019;
inline constexpr uint16_t kRequestWaitLoginKey = 3020;

struct ClientCharUnique // GAMEMSG_RESPONSE_CLIENTCHARUNIQUE
{
    CharId charUnique; // the own character's id
    uint8_t keyA = 0;
    uint8_t keyB = 0;
    uint8_t unused6[2] = {};
    uint32_t version = 0; // the lowest that may play
};
static_assert(sizeof(ClientCharUnique) == 12);

struct WaitLoginKey
{
    char sessionKey[16] = {};
};

struct GameLoginRecord
{
    uint32_t loginNumber = 0;
    TextField<64> account;
    TextField<129> password;
    uint8_t environment = 0;
    uint8_t provider = 0;
    TextField<129> machineDigest;
    TextField<10> sessionText;
    TextField<128> providerText;
    uint8_t providerByte = 0;
    uint8_t unused927 = 0;
    uint32_t providerValue1 = 0;
    uint32_t providerValue2 = 0;
    uint16_t languageId = 0;
    uint16_t unused938 = 0;
    int32_t setupIndex = -1;
};
static_assert(offsetof(GameLoginRecord, environment) == 390);
static_assert(offsetof(GameLoginRecord, sessionText) == 650);
static_assert(offsetof(GameLoginRecord, providerValue1) == 928);
static_assert(sizeof(GameLoginRecord) == 944);

struct SelectCharRequest
{
    int32_t entry = 0; // in the character list
    TextField<10> sessionText;
    int32_t checkValues[5] = {};
    uint8_t fromPicture = 0;
    uint8_t unused45[3] = {};
};
static_assert(offsetof(SelectCharRequest, checkValues) == 24);
static_assert(sizeof(SelectCharRequest) == 48);

struct ServerRtn // GAMEMSG_RESPONSE_SERVERRTN: a result code for the player
{
    int16_t structureKind = 0; // 0: none
    int16_t unused2 = 0;
    int32_t code = 0;
    int32_t para1 = 0;
    int32_t para2 = 0;
    int32_t para3 = 0;
};
static_assert(sizeof(ServerRtn) == 20);

struct GameDate // GAMEMSG_RESPONSE_DATE: the packed date of game/common/PackedTime.h
{
    uint32_t value = 0;
    uint32_t extra = 0;
};

struct Heartbeat // GAMEMSG_RESPONSE_HEARTBEAT
{
    SysTime time;
};

inline constexpr uint16_t kRequestHopeToFront = 2945;

struct HopeToFront // GAMEMSG_RESPONSE_HOPETOFRONT too
{
    int32_t mode = 0; // 0 login, 1 list of worlds, 2 choice of a hero
};
