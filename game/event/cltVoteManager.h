// The vote for a server's best: candidates and what the vote brings.
#pragma once

#include "core/Lifetime.h"

#include <array>
#include <cstdint>
#include <map>
#include <string>

struct VoteCandidate
{
    int32_t id = 0, nationText = 0; // interface text
    std::u16string name, video;     // an address
    int32_t unused4 = 0;
    int32_t isFree = 0; // when no item is asked for
    int32_t unused7 = 0;
    int32_t item = 0, itemCount = 0; // what a vote takes
    std::array<int32_t, 6> votes{};  // of each nation
    int64_t allVotes = 0;
};

struct VoteReward // for a nation that has so many votes
{
    static constexpr int32_t kNations = 6, kSteps = 4;

    int32_t nation = 0; // from 0
    int32_t text = 0;   // interface text
    int32_t step = 0;   // from 1
    int32_t item = 0, grade = 0, count = 0;
    int32_t votes = 0;
};

struct VoteBuffReward // the event itself
{
    int32_t ticket = 0;
    int32_t icons[2] = {};                         // items
    int32_t messages[2] = {}, npc = 0, period = 0; // of the text manager
    std::u16string picture, webPage;
};

class cltVoteManager
{
public:
    cltVoteManager(); // reads the tables

    void RequestVoteInfo() const;
    void Vote(uint8_t candidate) const;
    void SetVoteCounts(int32_t candidate, const std::array<int32_t, 6>& votes);

    const VoteCandidate* GetCandidate(int32_t id) const; // null when there is none, as the next
    const std::map<int32_t, VoteCandidate>& GetCandidates() const { return candidates; }
    const VoteReward* GetReward(int32_t key) const;
    const VoteBuffReward& GetBuffReward() const { return buff; }
    static int32_t MakeVoteRewardKey(int32_t nation, int32_t step); // -1 beyond nation 5

private:
    void LoadCandidateInfo();
    void LoadVoteRewardInfo();
    void LoadBuffRewardInfo();

    std::map<int32_t, VoteCandidate> candidates;
    Lives ofConnection{ LivesFor::Connection, [this]
        {
            for (auto& [id, candidate] : candidates)
                candidate.votes = {}, candidate.allVotes = 0;
        } };
    std::map<int32_t, VoteReward> rewards;
    VoteBuffReward buff;
};
