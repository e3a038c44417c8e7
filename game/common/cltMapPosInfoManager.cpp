#include "game/common/cltMapPosInfoManager.h"

#include "base/ReadTable.h"

#include <algorithm>
#include <string>
#include <unordered_map>

static constexpr const char16_t* kFile = u"NMap/MapPosInfo.ndt";
static constexpr const char16_t* kSection = u"MAPPOSINFO_INDEX";

static std::unordered_map<std::u16string, int32_t> indexOfKey;

void cltMapPosInfoManager::LoadNames()
{
    indexOfKey.clear();
    std::u16string key;
    int32_t index;
    ReadSection(
        kFile, nullptr, kSection, [&] { indexOfKey.emplace(key, index); }, key, index);
}

int32_t cltMapPosInfoManager::FindMapPosIndex(const char16_t* key)
{
    if (!key || !*key || std::u16string_view(key) == u"NULL")
        return -1;
    const auto found = indexOfKey.find(key);
    return found != indexOfKey.end() ? found->second : -1;
}

cltMapPosInfoManager::cltMapPosInfoManager()
{
    std::u16string key;
    MapPosInfo place;
    const auto add = [&]
    {
        if (const int32_t index = FindMapPosIndex(key.c_str()); index >= 0 && index < kMaxPlaces)
            places[size_t(index)] = place;
    };
    ReadSection(kFile, nullptr, kSection, add, key, kSkipCell, place.map, place.x, place.y);
}

int32_t FindMapPosIndexOrZero(const char16_t* key) { return std::max(cltMapPosInfoManager::FindMapPosIndex(key), 0); }
