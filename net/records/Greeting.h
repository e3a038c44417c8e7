// How a person greets others.
#pragma once

#include "core/WhoIds.h"
#include "net/GameRequest.h"
#include "net/TextField.h"

#include <cstdint>

struct Greeting // GAMEMSG_RESPONSE_GETGREETING; the words follow
{
    static constexpr int16_t kForGuild = 0, kForCrafts = 1, kForOptions = 4, kForFriends = 5, kForOldClassMates = 6,
                             kForClassMates = 7, kForNation = 8, kForRecommended = 9, kForNewbies = 10;

    int16_t kind; // which window asked
    uint16_t value;
    TextField<24> name;
};
static_assert(sizeof(Greeting) == 52);

struct GreetingRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_GETGREETING;

    PersonId personId; // whose greeting; 0: that of the character
    CharId charId;
    int16_t kind = 0;
    int16_t value = -1; // the row that shows it
};
static_assert(sizeof(GreetingRequest) == 12);

struct GreetingText // the player's own, as he sets it
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_SETGREETING;

    TextField<128> text;
};
