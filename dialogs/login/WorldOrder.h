// In which order the worlds are offered: ranked ones first, then the recommended and the last one used, then the
// emptier before the fuller.
#pragma once

#include "net/records/WorldRecord.h"

#include <cstdint>
#include <span>
#include <string_view>
#include <vector>

struct WorldPreference
{
    int32_t lastUsed = -1; // the world's id
    std::u16string_view recommended;
};

bool IsLastUsed(const WorldRecord& world, const WorldPreference& preference);
void SortWorlds(std::vector<int32_t>& order, std::span<const WorldRecord> worlds, const WorldPreference& preference);
