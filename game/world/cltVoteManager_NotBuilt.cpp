#include "game/world/cltVoteManager.h"

#include "core/NotBuilt.h"

void cltVoteManager::RequestVoteInfo() { NOT_BUILT("request Vote Info"); }
void cltVoteManager::Vote(uint8_t) { NOT_BUILT("vote"); }
int32_t cltVoteManager::GetCandidateValues(int32_t) const { return NOT_BUILT("get Candidate Values"); }
const char16_t* cltVoteManager::GetCandidateText(int32_t) const { return NOT_BUILT("get Candidate Text"); }
const VoteReward* cltVoteManager::GetReward(int32_t) const { return NOT_BUILT("get Reward"); }
int32_t cltVoteManager::MakeVoteRewardKey(int32_t, int32_t) const { return NOT_BUILT("make Vote Reward Key"); }
