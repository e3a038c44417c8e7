// Who brought whom into the game, and the points that it earns.
#pragma once

#include "net/GameRequest.h"
#include "net/TextField.h"

#include <cstdint>

struct RecommendRequest // names the player who brought the asking one here; once
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_RECOMMENDPERSON;
    static constexpr uint8_t kUnknownSource = 0xFF;

    TextField<24> name;
    uint8_t source = kUnknownSource;
    uint8_t unused49 = 0;
};
static_assert(sizeof(RecommendRequest) == 50);

inline constexpr int32_t kRecommendPoints = 5; // among the points of a person

struct RecommendedRequest // who came by a person's word
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_RECOMMENDLISTBYPERSONID;

    int32_t person = 0;
    int32_t page = 1;
    TextField<24> name;
};
static_assert(sizeof(RecommendedRequest) == 56);

struct RecommendedPage
{
    static constexpr uint16_t kType = 2974;
    struct Row
    {
        int32_t person = 0; // 0: none
        int32_t level = 0;
        int32_t isOnline = 0;
        int32_t followers = 0; // who came by his word
        TextField<24> name;
    };

    int32_t page = 1, pages = 1;
    Row rows[10];
};
static_assert(sizeof(RecommendedPage) == 648);

struct RecommendPointPage // GAMEMSG_RESPONSE_RECOMMENDPOINTINFOLIST; asked for with the page's number
{
    static constexpr uint16_t kRequest = 2975;
    static constexpr int32_t kRows = 10, kSpent = 2;

    int16_t page = 1, pages = 1;
    TextField<24> names[kRows];
    int32_t kinds[kRows] = {};
    int32_t points[kRows] = {}; // 0: no row
};
static_assert(sizeof(RecommendPointPage) == 564);
