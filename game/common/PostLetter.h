#pragma once

#include "game/common/PackedTime.h"
#include "game/item/cltItem.h"

// A letter of the post office, as the server sends it.
struct PostLetter
{
    PackedTime date;
    char16_t sender[24] = {};
    char16_t summary[64] = {}; // written here, not by the server
    cltItem item;
    int64_t money = 0;
    char16_t message[256] = {};
    int32_t id = 0; // 0: free
    char16_t kind = 0;
    int64_t period = 0; // seconds
    int32_t server = 0;
    int32_t rest[2] = {};
};
static_assert(sizeof(PostLetter) == 792);
