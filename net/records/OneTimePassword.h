// The one-time password that some accounts ask for, on its way to the login server.
#pragma once

#include <cstddef>
#include <cstdint>

#pragma pack(push, 1)
struct OneTimePassword
{
    static constexpr uint16_t kType = 21240;

    char16_t account[64] = {};
    uint8_t provider = 0;
    char16_t password[10] = {};
    uint8_t unused154[4] = {};
};
static_assert(sizeof(OneTimePassword) == 158 - 5);

struct OneTimePasswordWithLogin // where the login did not come from a launcher
{
    static constexpr uint16_t kType = 21244;

    char16_t account[64] = {};
    uint8_t provider = 0;
    char16_t password[10] = {};
    uint32_t volumeSerial = 0;
    char16_t loginPassword[129] = {}; // transformed, as in the login
    char16_t machineDigest[129] = {};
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
