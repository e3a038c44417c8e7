// One world of the login server's list.
#pragma once

#include "net/TextField.h"

#include <cstddef>
#include <cstdint>

struct WorldRecord
{
    int32_t State() const { return statusWords[0] >> 16; } // 0..8

    uint16_t number = 0; // 0: not shown
    uint8_t unused2[32] = {};
    TextField<32> key;
    TextField<23> name;
    int32_t id = 0;
    TextField<16> address; // dotted decimal, or a short name
    uint16_t port = 0;
    uint8_t unused182[30] = {};
    uint8_t rank = 0; // above 99: first in the list
    uint8_t open = 0; // 0: for game masters alone
    uint8_t unused214[2] = {};
    int32_t statusWords[3] = {}; // the last is a number shown beside the name
};
static_assert(offsetof(WorldRecord, key) == 34);
static_assert(offsetof(WorldRecord, id) == 144);
static_assert(offsetof(WorldRecord, port) == 180);
static_assert(offsetof(WorldRecord, rank) == 212);
static_assert(sizeof(WorldRecord) == 228);
