// The nations' chiefs elect an emperor among themselves, and everybody votes.
#pragma once

#include "core/WhoIds.h"
#include "net/TextField.h"

#include <cstddef>
#include <cstdint>

enum class ElectionPhase : int32_t // GAMEMSG_RESPONSE_EMPERORVOTE_GETMODE
{
    None = 0,
    Over = 1,
    Registration = 2,
    Campaign = 3,
    Voting = 4,
};

struct EmperorCandidate
{
    static constexpr int32_t kPage = 10;
    static constexpr int32_t kTitle = 128, kPledge = 256;

    int32_t person = 0; // 0: none
    TextField<12> name;
    int32_t level = 0;
    NationId nation;
    TextField<20> nationName;
    int32_t nationLevel = 0;
    TextField<kTitle> title;
    TextField<kPledge> pledge;
    int32_t unused848 = 0;
};
static_assert(sizeof(EmperorCandidate) == 852 && offsetof(EmperorCandidate, title) == 80);

struct CandidatePage // GAMEMSG_RESPONSE_EMPERORVOTE_CANDIDATE_GETLIST
{
    int32_t page = 1, pages = 1;
    EmperorCandidate candidates[EmperorCandidate::kPage];
};

struct ElectionInfo // GAMEMSG_RESPONSE_EMPERORVOTE_CANDIDATE_ADDINFOMATION
{
    uint32_t end = 0, unused4 = 0; // a PackedTime
    int64_t deposit = 0;           // below 0: nothing is told
    int16_t votingLevel = 30;
};
static_assert(offsetof(ElectionInfo, votingLevel) == 16);

struct PledgeChange
{
    static constexpr uint16_t kType = 4394;

    int32_t person = 0;
    TextField<EmperorCandidate::kTitle> title;
    TextField<EmperorCandidate::kPledge> pledge;
};
static_assert(sizeof(PledgeChange) == 772);

// With the page that is shown, and with the candidate's person.
inline constexpr uint16_t kRequestFormerCandidates = 4391, kRequestNextCandidates = 4392, kRequestVote = 4396;
