// What server and client tell each other of the skins of mercenaries.
#pragma once

#include "game/char/cltSolSkinManager.h"

struct OwnedSkinNews // GAMEMSG_RESPONSE_PERSON_OWN_SOLSKIN_SET
{
    int32_t skin = 0;
    HourPeriod period;
    int32_t isRenewed = 0; // he had it already
};
static_assert(sizeof(OwnedSkinNews) == 16);

struct OwnedSkinsHead // GAMEMSG_RESPONSE_PERSON_OWN_SOLSKIN_GET; so many OwnedSkin follow
{
    int32_t count = 0;
};

struct SkinSocketNews // GAMEMSG_RESPONSE_SOLSKIN_SOCKET_SET
{
    int32_t skin = 0;
    CorpsOptions options;
};

struct SkinSocketCheck // GAMEMSG_REQUEST_SOLSKIN_SOCKET_CHECK
{
    int32_t option = 0;
    int32_t locked = 0;
};

struct SkinSocketChange // GAMEMSG_REQUEST_SOLSKIN_SOCKET_SET
{
    int32_t skin = 0;
    int32_t option = 0;
    uint8_t locked[CorpsOptions::kSockets] = {};
    uint8_t unused11 = 0;
};
static_assert(sizeof(SkinSocketChange) == 12);
