// Mercenaries that the league lends for some days.
#pragma once

#include "net/GameRequest.h"
#include "net/TextField.h"
#include "net/records/PickedPlaces.h"

#include <cstddef>
#include <cstdint>

struct SolRentalOffer
{
    int64_t GetMoneyPrice(int32_t level) const { return money * level * term; }
    int32_t GetPointPrice(int32_t level) const { return battlePoints * level * term; }

    int32_t eventChar = 0; // whom it lends; 0: no offer
    uint8_t unused4[4] = {};
    int64_t money = 0; // a level and term
    int32_t item = 0;  // else this many of them
    int32_t itemCount = 0;
    int32_t battlePoints = 0; // a level and term
    int32_t term = 1;
    int32_t masterLevel = 20; // that the player needs
    uint8_t unused36[4] = {};
    int64_t learnPrice = 0; // of other skills
    int32_t needsService = 0;
    uint8_t unused52[12] = {};
    TextField<32> npc; // who offers it: "KIND_…"
};
static_assert(sizeof(SolRentalOffer) == 128);

struct SolRentalList // GAMEMSG_RESPONSE_LEAGUESOLALLINFO
{
    int32_t count = 0;
    uint8_t unused4[4] = {};
    SolRentalOffer offers[100];
    uint8_t prolongs = 0; // a mercenary who is lent already; else the offers are shown
    uint8_t place = 0;    // … his
    uint8_t endsTalk = 0;
    uint8_t canProlong = 0;
    int32_t npcKind = 0;
};
static_assert(offsetof(SolRentalList, npcKind) == 12'812);

struct SolRentalRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_LEAGUESOLRENTAL;
    int32_t offer = 0;
};

struct SolRentalExtension
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_LEAGUESOLRENTALTIMEEXTENSION;
    int32_t offer = 0;
    SquadPlace8 place;
    uint8_t unused5[3] = {};
};

struct SolSkillsRequest // of one who is lent
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_SETSOLSKILL;
    SquadPlace8 place;
    uint8_t unused1 = 0;
    std::byte skills[20] = {}; // five SolSkillSlot
};
static_assert(sizeof(SolSkillsRequest) == 22);
