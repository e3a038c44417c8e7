// The vote for a server's best: candidates and rewards.
#pragma once

#include <cstdint>

struct VoteReward;

class cltVoteManager
{
public:
    void RequestVoteInfo();
    void Vote(uint8_t candidate);
    int32_t GetCandidateValues(int32_t candidate) const;
    const char16_t* GetCandidateText(int32_t candidate) const;
    const VoteReward* GetReward(int32_t key) const;
    int32_t MakeVoteRewardKey(int32_t nation, int32_t step) const;
};
