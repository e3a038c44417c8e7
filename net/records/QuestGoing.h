// How far a quest has come, as the client tells the server: GAMEMSG_REQUEST_SETQUESTGOING.
#pragma once

#include "net/TextField.h"

#include <cstddef>
#include <cstdint>

struct QuestGoing
{
    int32_t index = 0;
    int32_t quest = 0;
    int32_t state = 0; // 20 taken, 40 its conditions are met, 50 done
    TextField<32> name;
    int32_t value = -1;
    int32_t unused80 = 0;
};
static_assert(offsetof(QuestGoing, value) == 76);
static_assert(sizeof(QuestGoing) == 84);
