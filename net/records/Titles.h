// The titles that a person wears and prefers, and his buffs.
#pragma once

#include "net/GameRequest.h"

#include <cstdint>

// Small fixed records to wear a title, change a favourite, and ask for bonuses or buffs; the
// requests name their message in kType, while the answers have none.
struct WearTitleRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_SETCHARTITLE;

    int32_t title = 0;
};

struct FavoriteTitleRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_SETFAVOTITLE;

    uint16_t title = 0;
    uint8_t add = 0, tell = 1;
};

struct FavoriteTitleResult // GAMEMSG_RESPONSE_SETFAVOTITLE
{
    uint16_t title = 0;
    uint8_t add = 0, tell = 0;
    int32_t result = 0; // -1: there are too many
};

struct TitleBonusRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_BUFDETAILINFO;

    uint16_t title = 0;
};

struct BuffsRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_BUFFINFO;

    int32_t unused = 0;
};

struct TitleBonuses // GAMEMSG_RESPONSE_BUFDETAILINFO
{
    int16_t first[5] = {};
    int16_t minutes = 0;
    int16_t others[6] = {};
};
// Twelve int16_t without a gap: minutes lies at 10, the others from 12 on.
static_assert(sizeof(TitleBonuses) == 24);
