// Three draws for one voucher: of what they give, the player keeps one thing.
#pragma once

#include "net/GameRequest.h"
#include "net/records/ItemUpdate.h"

struct GachaDraw // GAMEMSG_RESPONSE_GACHACHALLENGE
{
    static constexpr int32_t kCandidates = 104;

    ItemBytes won;
    int32_t slot = 0;
    int32_t kinds[kCandidates] = {}; // what passes by before the draw stops; 0: nothing
    int32_t variants[kCandidates] = {};
    int16_t grades[kCandidates] = {}, counts[kCandidates] = {};
};
static_assert(sizeof(GachaDraw) == 1308);

struct GachaState // GAMEMSG_RESPONSE_GACHACHALLENGEITEMSET: what was drawn before the player left
{
    int32_t source = 0;
    int32_t unused4 = 0;
    ItemBytes won[3];
};
static_assert(sizeof(GachaState) == 176);

struct DrawGacha
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_GACHACHALLENGE;
    int32_t source = 0, done = 0; // draws before this one
};

struct TakeGachaItem
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_GACHACHALLENGEITEMGET;
    int32_t source = 0, slot = 0;
};
