// Five places that the player remembers. The server keeps them.
#pragma once

#include "core/Lifetime.h"
#include "net/records/FavoritePlaces.h"

#include <array>
#include <string>

class FavoritePlaceList
{
public:
    static constexpr int32_t kSize = 5;
    enum State : int32_t
    {
        kNone = -1, // there is no such place
        kFree = 0,
        kUsed = 2,
    };
    struct Names
    {
        std::u16string area, map; // the map's is empty where it is the area's
    };

    int32_t GetState(int32_t index) const;
    int32_t GetMap(int32_t index) const;
    bool GetPosition(int32_t index, int32_t& x, int32_t& y) const;
    std::u16string_view GetName(int32_t index) const; // empty for none
    bool SetName(int32_t index, std::u16string_view name);
    void Set(int32_t index, const FavoritePlace& place);
    void Clear(int32_t index);
    bool GetLevels(int32_t index, int32_t& lowest, int32_t& highest) const;
    bool GetMapNames(int32_t index, Names& names) const;
    static bool FindMapNames(int32_t map, Names& names);
    static std::u16string MakeDefaultName(int32_t map, int32_t x, int32_t y);
    void RefreshPage();

private:
    std::array<FavoritePlace, kSize> places;
    Lives ofHero{ LivesFor::Hero, *this };
};
