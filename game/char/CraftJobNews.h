// What the server says of a craft job that runs.
#pragma once

#include "game/char/CraftJob.h"

#include <cstddef>
#include <cstring>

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
    explicit CraftJobSet(const CraftJob& made) { std::memcpy(job, &made, sizeof made); }

    CraftJobNews kind = CraftJobNews::Set;
    std::byte job[sizeof(CraftJob)]; // right behind the kind; an empty one ends the work
};
static_assert(offsetof(CraftJobSet, job) == 4);

#pragma pack(push, 4)
struct CraftJobProgress
{
    CraftJobNews kind = CraftJobNews::Progress;
    int64_t left = 0;
};

struct CraftJobState
{
    CraftJobNews kind = CraftJobNews::State;
    int64_t left = 0;
    int32_t state = 0;
};
#pragma pack(pop)
static_assert(offsetof(CraftJobProgress, left) == 4 && offsetof(CraftJobState, state) == 12);

struct CraftJobDone
{
    CraftJobNews kind = CraftJobNews::Done;
    int16_t count; // 0: it is taken
    int16_t unused6 = 0;
};
