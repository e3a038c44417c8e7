// Where the server puts a character, and how it describes other players.
#pragma once

#include "core/WhoIds.h"
#include "net/TextField.h"

#include <cstddef>
#include <cstdint>

struct CharPlace // GAMEMSG_RESPONSE_HEROPOS
{
    CharId charId;
    int16_t x = 0, y = 0; // tile
};
static_assert(sizeof(CharPlace) == 8);

struct CharPlaceOnly // GAMEMSG_RESPONSE_SETPOS: his order goes on
{
    CharId charId;
    int16_t x = 0;
    uint8_t unused6[2] = {};
    int16_t y = 0;
};
static_assert(offsetof(CharPlaceOnly, y) == 8);

struct CharRush // GAMEMSG_RESPONSE_RUSHINFO
{
    CharId charId;
    int32_t values[3] = {};
    int16_t kind = 0;
    uint8_t unused18[2] = {};
    int32_t value = 0;
    int16_t x = 0, y = 0; // tile
};
static_assert(offsetof(CharRush, x) == 24);

struct RushRequest // GAMEMSG_REQUEST_RUSHINFO
{
    int32_t order = 0;    // OrderKind
    int32_t x = 0, y = 0; // tile
    CharId target;        // who is there
    int32_t map = 0;
};
static_assert(sizeof(RushRequest) == 20);

// GAMEMSG_RESPONSE_CHARUPDATE. The tile is raised by half the character's id.
struct CharUpdate
{
    ShortCharId charId;
    uint8_t unused2 = 0;
    uint8_t jump = 0; // 0: walks when near
    int16_t x = 0, y = 0;
};
static_assert(sizeof(CharUpdate) == 8);

struct PlayerRecord // GAMEMSG_RESPONSE_PCCHARINFO
{
    CharId charId;
    TextField<24> name;
    GuildId guild;
    int32_t guildValue = 0;
    int32_t guildMark = 0;
    int8_t flag = 0;
    uint8_t unused65 = 0;
    TextField<24> guildName;
    uint8_t value114 = 0;
};
static_assert(offsetof(PlayerRecord, guild) == 52);
static_assert(offsetof(PlayerRecord, guildName) == 66);
static_assert(offsetof(PlayerRecord, value114) == 114);
