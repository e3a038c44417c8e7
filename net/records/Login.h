// The talk with the login server (FrontMsg), from the keys to the list of worlds.
#pragma once

#include "net/TextField.h"

#include <cstddef>
#include <cstdint>

enum FrontRequest : uint16_t
{
    kFrontLogin = 1,
    kFrontKeepAlive2 = 2, // header only; also acknowledges the login answer
    kFrontKeepAlive1 = 3, // header only
    kFrontWorldList = 8,  // header only
    kFrontWorldEntry = 10,
    kFrontQueue = 11, // asks how long the queue is
    kFrontWorldChosen = 12,
    kFrontProvider = 21242,
};

enum FrontAnswer : uint16_t
{
    kFrontLoginAnswer = 1000,
    kFrontNotice = 1001, // a text
    kFrontWorlds = 1002, // u16 count, then WorldRecord
    kFrontKeys = 30000,
};

struct FrontKeys
{
    uint8_t unused0[2] = {};
    uint8_t keyA = 0;
    uint8_t unused3 = 0;
    uint8_t keyB = 0;
};
static_assert(sizeof(FrontKeys) == 5);

#pragma pack(push, 1)
struct FrontLoginRequest
{
    TextField<64> account;
    TextField<129> password;
    TextField<129> machineDigest;
    TextField<260> launchString;
    uint32_t version = 0;
    uint8_t testServer = 0;
    uint8_t unused1169[8] = {};
    uint8_t provider = 0;
    uint8_t unused1178[6144] = {};
    uint32_t volumeSerial = 0;
    uint8_t unused7326[2573] = {};
    int32_t launchNumber = 0;
    uint8_t unused9903[13] = {};
};
#pragma pack(pop)
static_assert(offsetof(FrontLoginRequest, password) == 133 - 5);
static_assert(offsetof(FrontLoginRequest, machineDigest) == 391 - 5);
static_assert(offsetof(FrontLoginRequest, launchString) == 649 - 5);
static_assert(offsetof(FrontLoginRequest, version) == 1169 - 5);
static_assert(offsetof(FrontLoginRequest, provider) == 1182 - 5);
static_assert(offsetof(FrontLoginRequest, volumeSerial) == 7327 - 5);
static_assert(offsetof(FrontLoginRequest, launchNumber) == 9904 - 5);
static_assert(sizeof(FrontLoginRequest) == 9921 - 5);

struct FrontLoginAnswer
{
    int32_t result = 0; // 1: accepted
    int32_t accountNumber = 0;
    int32_t subCode = 0;
    int16_t authority = 0; // 100 and more: game master
    int16_t value14 = 0;   // 6: a notice of its own
    char sessionKey[10] = {};
    uint8_t unused26[2] = {};
    int32_t providerValue1 = 0;
    int32_t providerValue2 = 0;
    uint16_t suspendedUntil[5] = {}; // year, month, day, hour, minute
    TextField<64> account;           // for some results
};
static_assert(offsetof(FrontLoginAnswer, sessionKey) == 16);
static_assert(offsetof(FrontLoginAnswer, providerValue1) == 28);

struct FrontProvider
{
    uint8_t provider = 0;
};

struct FrontWorldChosen
{
    uint16_t world = 0;
};
