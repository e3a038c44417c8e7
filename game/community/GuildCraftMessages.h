// What a guild makes together.
#pragma once

#include "game/community/GuildRecord.h"
#include "net/records/PickedPlaces.h"

#include <cstddef>

inline constexpr int64_t kWorkOfGuildPoint = 30'000;
inline constexpr int64_t kMaxGuildPoints = 1'000;

// Whole points only, capped at kMaxGuildPoints: work of 75,000 gives 2 points, and from 30,000,000
// on it stays at 1,000.
constexpr int64_t GuildPointOfWork(int64_t work)
{
    return work / kWorkOfGuildPoint < kMaxGuildPoints ? work / kWorkOfGuildPoint : kMaxGuildPoints;
}

struct GuildCraftNews // GAMEMSG_RESPONSE_CS_GUILDCRAFT_INFO
{
    static constexpr int32_t kReservations = 5, kContributions = 20;
    GuildCraftOrder order;
    GuildReservation reservations[kReservations];    // empty ones have no item
    GuildContribution contributions[kContributions]; // as many as there are: the message may end before
};
// The order takes the first 160 bytes, so the reservations must follow it without a gap.
static_assert(offsetof(GuildCraftNews, reservations) == 160);

struct GuildCraftReservation // GAMEMSG_REQUEST_CS_GUILDCRAFT_RESERVATION
{
    static constexpr int32_t kMaterials = 15;
    struct Material
    {
        int32_t unique = 0, count = 0;
        int64_t solId = 0;
        SquadPlace8 member;
        BagPlace8 slot;
        uint8_t unused18[6] = {};
    };
    static_assert(sizeof(Material) == 24);

    int32_t unique = 0, count = 0;
    Material materials[kMaterials];
};
// Two numbers of 4 bytes and 15 materials of 24 make 368, so unused material entries are part of
// the size, too.
static_assert(sizeof(GuildCraftReservation) == 368);
