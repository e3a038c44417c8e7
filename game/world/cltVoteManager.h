// The vote for a server's best: candidates and what the vote brings.
#pragma once

#include <array>
#include <cstdint>
#include <map>
#include <string>

struct VoteCandidate
{
    int32_t id = 0, value2 = 0;
    std::u16string name, text;
    int32_t columns[5] = {};        // 4, 5, 7, 8, 10
    std::array<int32_t, 6> votes{}; // of each nation
    int32_t allVotes = 0;
};

struct VoteReward
{
    int32_t stage = 0, value2 = 0, rank = 0;
    int32_t values[4] = {};
};

struct VoteBuffReward
{
    int32_t values[7] = {};
    std::u16string texts[2];
};

class cltVoteManager
{
public:
    cltVoteManager(); // reads the tables

    void RequestVoteInfo() const;
    void Vote(uint8_t candidate) const;
    void SetVoteCounts(int32_t candidate, const std::array<int32_t, 6>& votes);

    const VoteCandidate* GetCandidate(int32_t id) const; // null when there is none, as the next
    const VoteReward* GetReward(int32_t key) const;
    const VoteBuffReward& GetBuffReward() const { return buff; }
    static int32_t MakeVoteRewardKey(int32_t stage, int32_t rank); // -1 beyond stage 5

private:
    void LoadCandidateInfo();
    void LoadVoteRewardInfo();
    void LoadBuffRewardInfo();

    std::map<int32_t, VoteCandidate> candidates;
    std::map<int32_t, VoteReward> rewards;
    VoteBuffReward buff;
};
