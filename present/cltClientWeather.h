// The weather round the player: an atmosphere for each map, for zones of a dungeon, or for areas whose weather the
// server tells.
#pragma once

#include "core/Geometry.h"
#include "core/Lifetime.h"

#include <array>
#include <cstddef>
#include <cstdint>
#include <span>
#include <string>
#include <vector>

class cltClientWeather
{
public:
    static constexpr size_t kAreas = 100, kAreaStateSize = 800;
    static constexpr int32_t kNoArea = -1;

    cltClientWeather();

    void SetAreaState(std::span<const std::byte, kAreaStateSize> state); // Update applies it
    void Update();
    void ApplyMapPreset(int32_t battleMap); // to the world of battles
    void Action();

    const char* FindZonePreset(int32_t map) const; // null: the player is in none
    int32_t FindArea(int32_t x, int32_t y) const;  // its weather, or kNoArea
    const std::u16string* GetWeatherName(int32_t weather) const;

private:
    struct Zone
    {
        int32_t map = 0;
        Rect tiles; // with its right and lower edge
        char preset[64] = {};
    };
    struct Area // as in its file
    {
        int32_t map = -1;
        int32_t left = 0, top = 0, right = 0, bottom = 0; // tiles
        int8_t slot = -1;                                 // of the state; below 0: not in use
        uint8_t unused[3] = {};
    };
    static_assert(sizeof(Area) == 24);

    void LoadAreas();
    void LoadZones();
    void LoadNames();
    void Apply(uint32_t world, const char* preset) const;
    void ApplyWeather(uint32_t world, int32_t weather, int32_t map) const;

    std::vector<Zone> zones;
    std::vector<Area> areas;
    std::vector<std::u16string> names;
    std::array<int32_t, 2 * kAreas> state{}; // the second half: the weather of each slot
    uint32_t lastUpdate = 0;
    int32_t currentArea = 0; // the weather of the area that the player is in
    Lives ofConnection{ LivesFor::Connection, state, currentArea };
};
