// The account's second secret, a number: asked after the login, set, forgotten. To the login server while it is
// connected, else to the game server. Numbers and answers travel as digests.
#pragma once

#include "net/TextField.h"

#include <cstddef>
#include <cstdint>

#pragma pack(push, 1)
struct FrontSecondPassword // 21215, in area 1 21219
{
    uint8_t provider = 0;
    OddTextField<129> digest;
    uint32_t volumeSerial = 0;
};
static_assert(sizeof(FrontSecondPassword) == 268 - 5);

struct FrontSecondPasswordNew // 21217
{
    uint8_t provider = 0;
    OddTextField<129> digest;
    uint8_t unused264[4] = {};
    uint32_t volumeSerial = 0;
};
static_assert(sizeof(FrontSecondPasswordNew) == 272 - 5);

// Area 1: with what proves the owner when the number is forgotten.
struct SecondPasswordProof
{
    TextField<129> digest;
    TextField<129> phone, email, answer;
    TextField<2> method, question; // digits
};
struct FrontSecondPasswordProof // 21235
{
    uint8_t provider = 0;
    SecondPasswordProof proof;
    uint32_t volumeSerial = 0;
};
static_assert(sizeof(FrontSecondPasswordProof) == 1050 - 5);

struct FrontSecondPasswordForget // 21221
{
    uint8_t provider = 0;
    OddTextField<33> account;
};
static_assert(sizeof(FrontSecondPasswordForget) == 72 - 5);
#pragma pack(pop)

struct SecondPassword // 3006
{
    TextField<129> digest;
};
static_assert(sizeof(SecondPassword) == 258);

struct SecondPasswordNew // 3005
{
    TextField<129> digest;
    int32_t flag = 0;
};
static_assert(sizeof(SecondPasswordNew) == 264);
static_assert(sizeof(SecondPasswordProof) == 1040);
