/*
 * Reads the map types into two stores, one searched by key and one by folder name or number.
 * LoadMapTypes has to run before the lookups find anything.
 */
#include "game/world/MapTypes.h"

#include "base/ReadTable.h"
#include "game/common/cltNameIndexTable.h"

#include <string_view>
#include <vector>

namespace
{
    struct MapType
    {
        int32_t index;
        std::string name;
    };

    cltNameIndexTable keys;
    std::vector<MapType> types;
}

void LoadMapTypes()
{
    std::u16string_view key;
    char name[128];
    int32_t index;

    // Both stores are emptied together, so a second load leaves no old rows behind.
    keys.Clear();
    types.clear();
    ReadSection(
        u"NMap\\MapTypeIndex.ndt", nullptr, u"MAPTYPE_INDEX",
        [&]
        {
            // The callback copies from the locals that ReadSection is given below, so it runs once
            // they hold a row.
            keys.SetValue(key, index);
            types.push_back({ index, name });
        },
        key, name, index);
}

const char* GetMapTypeName(int32_t type)
{
    for (const MapType& entry : types)
        if (entry.index == type)
            return entry.name.c_str();
    return nullptr;
}

int32_t FindMapTypeIndexByKey(const char16_t* key)
{
    // The key must not be null, as a string view measures it at once.
    if (std::u16string_view(key) == u"NULL")
        return 0;
    const int32_t index = keys.FindIndex(key);
    // A negative index means unknown and becomes 0.
    return index < 0 ? 0 : index;
}

int32_t FindMapTypeIndexByName(const char* name)
{
    const std::string_view wanted = name;
    if (wanted == "NULL" || wanted == "0")
        return 0;
    // The comparison is case-sensitive, and the first of equal names wins.
    for (const MapType& entry : types)
        if (entry.name == wanted)
            return entry.index;
    return 0;
}
