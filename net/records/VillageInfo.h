// The ranking of all villages in one respect.
#pragma once

#include "net/GameRequest.h"
#include "net/TextField.h"

#include <cstddef>
#include <cstdint>

// A request names a category by number, and the answer brings parallel arrays: values[i] belongs
// to villages[i].
struct VillageInfoRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_VILLAGEDETAILINFO;

    int16_t category = 0;
};

struct VillageRanking // GAMEMSG_RESPONSE_VILLAGEDETAILINFO
{
    static constexpr int32_t kVillages = 110;

    int16_t category = 0;
    uint8_t value2 = 0, unused3 = 0;
    int32_t villages[kVillages] = {};
    int32_t values[kVillages] = {}; // in the same order
};
static_assert(offsetof(VillageRanking, values) == 444);

struct VillageOwners // GAMEMSG_RESPONSE_VILLAGEDETAILINFO2
{
    VillageRanking ranking;
    TextField<20> names[VillageRanking::kVillages];
};
// The ranking takes 4 + 2 * 440 = 884 bytes, so another kVillages moves the names as well.
static_assert(offsetof(VillageOwners, names) == 884);
