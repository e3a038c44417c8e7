// The team of friends that the player leads or belongs to: an experienced player helps newer ones.
#pragma once

#include "core/Idle.h"
#include "core/Lifetime.h"
#include "core/WhoIds.h"

#include <cstdint>
#include <vector>

class FriendTeam
{
public:
    enum Status : int32_t
    {
        kNone = 0,
        kMember = 1,
        kLeader = 2,
        kLeft = 3,
    };
    struct Leader
    {
        PersonId personId;
        char16_t name[25] = {};
        int32_t level = 0; // 0: the team has none
    };
    struct Support // what the team gives
    {
        int32_t id = 0;
        int32_t value = 0;
    };

    bool HasSupport() const { return !supports.empty(); }
    void AddSupport(const Support& support); // each id once

    Idle<int32_t> status = kNone;
    int32_t enabled = 0; // whether this server has teams
    Leader leader;
    std::vector<Support> supports;
    Lives ofHero{ LivesFor::Hero, *this };
};
