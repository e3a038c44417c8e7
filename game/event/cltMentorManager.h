// The player's masters and pupils, and what having them brings.
#pragma once

#include "core/Lasting.h"

#include <cstdint>
#include <map>
#include <string>

struct MentorMember
{
    int32_t id = 0;
    uint8_t level = 0;
    std::u16string name;
};

struct MentorReward
{
    int32_t id = 0, track = 0;
    int32_t amount = 0; // added to those before it
    int32_t values[2] = {};
};

class cltMentorManager
{
public:
    enum Kind : int32_t
    {
        kMasters = 1,
        kPupils = 2,
    };
    using Members = std::map<int32_t, MentorMember>;
    using Rewards = std::map<int32_t, MentorReward>; // by what it takes

    cltMentorManager() { LoadMentorRewardData(); }
    void LoadMentorRewardData();

    bool IsMentorLocked() const; // the edition has none: nothing is kept
    void AddMember(std::u16string_view name, int32_t id, uint8_t level);
    void RemoveMember(int32_t id);
    void ClearMembers();
    Members ListMembers(int32_t kind) const;
    Rewards ListRewards(int32_t track) const; // 1, 2

private:
    OfHero<Members> masters;
    OfHero<Members> pupils;
    std::map<int32_t, MentorReward> rewards;
    Rewards tracks[2];
};
