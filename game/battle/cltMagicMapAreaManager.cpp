/*
 * Reads the table of map areas into a vector and finds an area by its magic, the first one if
 * several share it. ReadTable fills the local buffers and one reused area, and the callback turns
 * names into numbers and appends a copy. Loading again replaces the rows, so pointers from
 * FindMagicMapArea do not outlive it.
 */
#include "game/battle/cltMagicMapAreaManager.h"

#include "base/ReadTable.h"
#include "game/battle/MagicIndex.h"

#include <algorithm>
#include <iterator>

bool cltMagicMapAreaManager::LoadMagicMapAreaInfoData()
{
    static constexpr std::u16string_view attributes[] = { u"MAPMAGICATB_FIRE", u"MAPMAGICATB_RAIN",
        u"MAPMAGICATB_LIGHTNING" };
    char16_t magic[32], attribute[32], secondMagic[32];
    MagicMapArea area;
    const auto add = [&]
    {
        area.magic = FindMagicIndex(magic);
        area.secondMagic = FindMagicIndex(secondMagic);
        const auto known = std::ranges::find(attributes, attribute);
        // The names stand in the order of the enum: rain has index 1 and becomes 2. An unknown
        // name would give 4, but its row is dropped below.
        area.attribute = int32_t(known - attributes) + MagicMapArea::kFire;
        if (area.magic < 0 || known == std::end(attributes) || area.values[0] < 0 || area.values[2] < 0)
            return;
        // The getters of the texts return null for an empty one.
        for (std::u16string& effect : area.effects)
            if (effect == u"NULL")
                effect.clear();
        areas.push_back(area);
    };
    areas.clear();
    return ReadTable(u"Magic/MapMagicAreaInfo.ndt",
        { "cltMagicMapAreaManager::LoadMagicMapAreaInfoData", "LoadFail MapMagicAreaInfo.ndt()" }, add, magic,
        attribute, area.values, kSkipCell, secondMagic, area.effects[0], area.effects[1]);
}

const MagicMapArea* cltMagicMapAreaManager::FindMagicMapArea(int32_t magic) const
{
    const auto found = std::ranges::find(areas, magic, &MagicMapArea::magic);
    return found == areas.end() ? nullptr : &*found;
}
