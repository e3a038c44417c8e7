// The board of those who look for companions. Its answer brings PartyNoticeEntry.
#pragma once

#include "net/GameRequest.h"
#include "net/TextField.h"

#include <cstdint>

struct PartyNoticeRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_PARTYNOTICE_INFO;
    enum Action : uint8_t
    {
        kList,
        kPost,
        kWithdraw,
    };

    Action action = kList;
    uint8_t unused = 0;
    TextField<64> text;
};
static_assert(sizeof(PartyNoticeRequest) == 130);
