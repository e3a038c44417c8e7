#pragma once

#include "game/common/PackedTime.h"
#include "game/item/cltItem.h"
#include "net/TextField.h"

// A letter of the post office, as the server sends it.
struct PostLetter
{
    PackedTime date;
    TextField<24> sender;
    TextField<64> summary; // written here, not by the server
    cltItem item;
    int64_t money = 0;
    TextField<256> message;
    int32_t id = 0; // 0: free
    char16_t kind = 0;
    int64_t period = 0; // seconds
    int32_t server = 0;
    int32_t rest[2] = {};
};
static_assert(sizeof(PostLetter) == 792);
