// What the server says of a craft job that runs.
#pragma once

#include "game/char/CraftJob.h"

enum class CraftJobNews : int32_t // GAMEMSG_RESPONSE_TGAMEMSG begins with it
{
    Set = 12,
    Cancelled,
    Progress,
    Done, // with what it yields
    State,
};

struct CraftJobSet
{
    CraftJobNews kind = CraftJobNews::Set;
    CraftJob job;
};

struct CraftJobProgress
{
    CraftJobNews kind = CraftJobNews::Progress;
    int32_t left, total;
};

struct CraftJobState
{
    CraftJobNews kind = CraftJobNews::State;
    int32_t left, total, state;
};

struct CraftJobDone
{
    CraftJobNews kind = CraftJobNews::Done;
    int16_t count; // 0: it is taken
    int16_t unused6 = 0;
};
