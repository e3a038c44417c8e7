// When players may attack one another: what the server lays down for all of them.
#pragma once

#include <algorithm>
#include <array>
#include <cstddef>
#include <cstdint>
#include <set>
#include <utility>

struct PvpRules
{
    enum Limit // lowest levels
    {
        EnemyGuild,
        Peaceful, // of one who does not fight players
        Target,
        Attacker,
        kLimits
    };

    // Guilds at war, by their keys.
    void SetEnemies(int32_t guild, int32_t other, bool on)
    {
        const std::pair<int32_t, int32_t> pair = std::minmax(guild, other);
        if (!on)
            enemies.erase(pair);
        else if (guild > 0 && other > 0 && enemies.size() < kMaxEnemies)
            enemies.insert(pair);
    }
    bool AreEnemies(int32_t guild, int32_t other) const { return enemies.contains(std::minmax(guild, other)); }

    std::array<int32_t, kLimits> levels{};
    int32_t warState = 0; // 4 and 5: the guilds fight; 6: as long as the limit allows
    int32_t warCounter = 0, warLimit = 0;

private:
    static constexpr size_t kMaxEnemies = 100;
    std::set<std::pair<int32_t, int32_t>> enemies;
};
