// The 42 maps that open for events, as the server opens and closes them.
#pragma once

#include "core/Lasting.h"

#include <array>
#include <cstdint>

struct EventMapState
{
    static constexpr int32_t kClosed = 42;

    bool IsOpen() const { return index != kClosed && map >= 1; }

    int32_t index = kClosed;
    int32_t map = 0; // number of its name, too
    int32_t minLevel = 0;
    bool isEnterable = false; // for the player now
    bool isListed = false;    // when he is
};

class cltEventMapManagerClient
{
public:
    static constexpr int32_t kMaps = 42;

    bool IsEventMapOpen(int32_t index) const { return GetState(index) && GetState(index)->IsOpen(); }
    const EventMapState* GetState(int32_t index) const // null outside
    {
        return uint32_t(index) < kMaps ? &states[index] : nullptr;
    }
    const char16_t* GetEventMapName(int32_t index) const;

    void OpenEventMap(int32_t index, int32_t map, int32_t minLevel, bool isListed);
    void CloseEventMap(int32_t index);
    void Refresh(); // after the player's level has changed, too
    void Reset();
    void RequestWarp(int32_t index) const;

private:
    OfHero<std::array<EventMapState, kMaps>> states;
    OfHero<int32_t> openCount = 0;
};
