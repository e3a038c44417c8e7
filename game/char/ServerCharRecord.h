// What the server says of a character that comes to be outside the usual announcements, as in a battle room.
#pragma once

#include "game/char/cltCharAppearance.h"
#include "game/char/cltCharCommon.h"
#include "game/char/cltCharStatus.h"

struct ServerCharRecord
{
    enum Flag : uint8_t
    {
        kHeadChat = 0x1, // has a line over the head
        kShopBanner = 0x2,
    };
    enum State : uint8_t
    {
        kNew = 1,
        kStanding = 2,
        kHidden = 34,
    };

    CharIdentity identity;
    cltCharStatus status;
    cltCharAppearance appearance;
    uint8_t flags = 0;
    uint8_t state = kNew; // in another than these three the server is asked for the running order
};
