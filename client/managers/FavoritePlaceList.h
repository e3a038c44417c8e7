// Five places that the player remembers.
#pragma once

#include "game/world/MapPosition.h"

#include <cstdint>

class FavoritePlaceList
{
public:
    static constexpr int32_t kSize = 5;
    // An all-zero position marks a free place, which is what Clear leaves behind.
    struct Place
    {
        MapPosition position;
        // 50 characters and the closing zero; GetName and MakeDefaultName take arrays of exactly
        // this size.
        char16_t name[51] = {};
        int32_t state = 0;
    };

    // 2 is a place in use, 0 a free one, -1 an index outside 0 to 4.
    int32_t GetState(int32_t index) const; // 2, 0 or -1
    int32_t GetMap(int32_t index) const;
    bool GetPosition(int32_t index, int32_t& x, int32_t& y) const;
    bool GetName(int32_t index, char16_t (&out)[51]) const;
    void SetName(int32_t index, const char16_t* name);
    void Set(int32_t index, const Place& place);
    void Clear(int32_t index);
    bool GetLevels(int32_t index, int32_t& lowest, int32_t& highest) const;
    bool GetMapNames(int32_t index, char16_t* area, char16_t* map, int32_t capacity) const;
    static void MakeDefaultName(int32_t map, int32_t x, int32_t y, char16_t (&out)[51]);
    void RefreshPage();

private:
    Place places[kSize];
};
