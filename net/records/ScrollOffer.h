// A scroll that gives a service for some time, as the player orders it.
#pragma once

#include "net/GameRequest.h"
#include "net/TextField.h"

#include <cstddef>
#include <cstdint>

struct ScrollOffer
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_AUTOBATTLE_TIMERFUNCINFO;
    enum Period : int32_t
    {
        Week,
        Month,
    };

    int32_t buffKind = -1;
    TextField<64> name;
    int32_t nameText = 0;
    int32_t priceItem = -1, weekPrice = -1, monthPrice = -1;
    TextField<64> description;
    std::byte unused276[392] = {};
    int32_t value = 0;
    int32_t period = Week;
};
static_assert(sizeof(ScrollOffer) == 676);
