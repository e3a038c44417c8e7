// The public board: ten pages of ten short posts.
#pragma once

#include "core/WhoIds.h"
#include "net/TextField.h"

#include <cstdint>

struct BoardPost
{
    PersonId personId; // 0: a free place
    TextField<24> writer;
    TextField<256> text;
};
static_assert(sizeof(BoardPost) == 564);

struct BoardPage // GAMEMSG_RESPONSE_BOARDLIST
{
    static constexpr int32_t kPosts = 10;
    enum Kind : int16_t
    {
        kPosted = 1,
        kDeleted = 2,
        kChanged = 3,
        kNews = 4, // for the line at the top of the screen
    };

    int16_t kind = 0; // 0: a page for whoever reads the board
    uint16_t page = 1, count = 0;
    uint16_t unused6 = 0;
    BoardPost posts[kPosts];
};
static_assert(sizeof(BoardPage) == 5648);

struct BoardPageRequest
{
    static constexpr uint16_t kType = 3723;
    uint16_t page = 1;
};

struct BoardPostRequest
{
    static constexpr uint16_t kType = 3725;
    uint16_t action = 1;
    TextField<256> text;
};
static_assert(sizeof(BoardPostRequest) == 514);

struct BoardDeleteRequest
{
    static constexpr uint16_t kType = 3726;
    uint16_t action = 3, unused2 = 0;
    PersonId personId;
    int32_t byGameMaster = 0;
};
static_assert(sizeof(BoardDeleteRequest) == 12);
