// Places of the world that other tables and the code name by key ("MAP_POS_…").
#pragma once

#include <array>
#include <cstdint>
#include <optional>

struct MapPosInfo
{
    int32_t map = 0, x = 0, y = 0;
};
static_assert(sizeof(MapPosInfo) == 12);

class cltMapPosInfoManager
{
public:
    static constexpr int32_t kMaxPlaces = 600;

    cltMapPosInfoManager(); // reads the table

    static void LoadNames();
    static int32_t FindMapPosIndex(const char16_t* key); // -1 when unknown

    const MapPosInfo* GetMapPosInfo(int32_t index) const // null when there is none
    {
        return index >= 0 && index < kMaxPlaces && places[index] ? &*places[index] : nullptr;
    }
    const MapPosInfo* GetMapPosByKey(const char16_t* key) const { return GetMapPosInfo(FindMapPosIndex(key)); }

private:
    std::array<std::optional<MapPosInfo>, kMaxPlaces> places;
};

int32_t FindMapPosIndexOrZero(const char16_t* key);
