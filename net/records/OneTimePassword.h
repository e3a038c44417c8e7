// The one-time password that some accounts ask for, on its way to the login server.
#pragma once

#include "net/TextField.h"

#include <cstddef>
#include <cstdint>

#pragma pack(push, 1)
struct OneTimePassword
{
    static constexpr uint16_t kType = 21240;

    TextField<64> account;
    uint8_t provider = 0;
    OddTextField<10> password;
    uint8_t unused154[4] = {};
};
static_assert(sizeof(OneTimePassword) == 158 - 5);

struct OneTimePasswordWithLogin // where the login did not come from a launcher
{
    static constexpr uint16_t kType = 21244;

    TextField<64> account;
    uint8_t provider = 0;
    OddTextField<10> password;
    uint32_t volumeSerial = 0;
    OddTextField<129> loginPassword; // transformed, as in the login
    OddTextField<129> machineDigest;
    uint8_t provider2 = 0;
    uint32_t launchNumber = 0;
};
static_assert(offsetof(OneTimePasswordWithLogin, volumeSerial) == 154 - 5);
static_assert(sizeof(OneTimePasswordWithLogin) == 679 - 5);

struct OneTimeKey
{
    static constexpr uint16_t kType = 21225;
    static constexpr size_t kLength = 6;

    char key[kLength + 1] = {};
};
#pragma pack(pop)
