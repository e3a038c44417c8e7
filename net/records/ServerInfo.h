// GAMEMSG_RESPONSE_SERVERINFO: what the server lets its players do.
#pragma once

#include "core/SysTime.h"

#include <cstddef>
#include <cstdint>

enum ServerAttribute : uint32_t
{
    kServerBloodEffects = 0x1,
    kServerPlayerKilling = 0x2,
    kServerStamina = 0x8,
    kServerSeveralServers = 0x10, // players of several servers meet: names, mail and warps across them
    kServerMastersOnly = 0x20,
    kServerBattlefieldWarp = 0x80, // unless kServerNoBattlefieldWarp is set too
    kServerNoBattlefieldWarp = 0x100,
};

struct ServerInfo
{
    static constexpr int32_t kWithJar = 1;

    int16_t serverNumber = 0;
    int16_t value2 = 0;
    int32_t ownServer = 0; // compared with listedServers
    uint8_t value8 = 0;
    uint8_t unused9[3] = {};
    int32_t rates[8] = {};
    SysTime time;
    int32_t eventView = 0;
    uint32_t attributes = 0; // ServerAttribute
    int32_t mapManagerValue = 0;
    int32_t serverKind = 0; // kWithJar: it can be entered from here
    int32_t value76 = 0;
    int32_t unused80[2] = {};
    int32_t exchangeOffered = 0; // 1: gold and things can be had for cash
    int32_t exchangeFeePercent = 10;
    int32_t preMarketValue = 0;
    int32_t listedServers[5] = {};
    int32_t value120 = 0;
};
static_assert(offsetof(ServerInfo, rates) == 12);
static_assert(offsetof(ServerInfo, attributes) == 64);
static_assert(offsetof(ServerInfo, exchangeFeePercent) == 92);
static_assert(offsetof(ServerInfo, listedServers) == 100);
static_assert(sizeof(ServerInfo) == 124);
