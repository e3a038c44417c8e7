// Whom the player is bound to: GAMEMSG_RESPONSE_ALLCOMMUNITYINFO.
#pragma once

#include "core/WhoIds.h"
#include "net/TextField.h"

#include <cstddef>
#include <cstdint>

struct BoundPerson
{
    PersonId personId; // 0: nobody
    TextField<24> name;
};
static_assert(sizeof(BoundPerson) == 52);

struct CommunityInfo
{
    struct Teacher
    {
        BoundPerson person;
        uint8_t marks[2] = {};
        TextField<64> text;
        uint8_t unused[2] = {};
    };
    struct Pupil
    {
        BoundPerson person;
        int32_t value = 0;
    };

    BoundPerson friends[100]; // those of his own server; friends on any server come as a list of their own
    uint8_t unused5200[13'800] = {};
    Teacher teacher;
    Pupil pupils[10];
    BoundPerson partner;
};
static_assert(offsetof(CommunityInfo, teacher) == 19'000 && offsetof(CommunityInfo, pupils) == 19'184);
static_assert(sizeof(CommunityInfo) == 19'796);
