/*
 * Loads the villages from their tables and answers questions about them by number, name, position
 * or place. LoadVillage builds the villages, then the list of their numbers, and last marks the
 * structures they need. Gates are not in these tables: SetVillagePosition supplies them, and
 * FindNearestVillage depends on them. Lookups by number go through GetVillageInfo, which gives
 * null for an unknown one.
 */
#include "game/town/cltVillageManager.h"

#include "base/ReadTable.h"
#include "base/ShowMessageBoxF.h"
#include "core/Random.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/common/Texts.h"
#include "game/town/cltStructureMngBasic.h"
#include "game/world/cltMapManager.h"

#include <algorithm>
#include <string_view>

template <size_t N>
static int32_t FindKeyword(const std::pair<std::u16string_view, int32_t> (&words)[N], const char16_t* keyword)
{
    // A null keyword is searched as an empty one. The match is exact, so case counts.
    const auto word = std::ranges::find(
        words, std::u16string_view(keyword ? keyword : u""), [](const auto& each) { return each.first; });
    return word != std::end(words) ? word->second : 0;
}

int32_t cltVillageManager::FindNationByKeyword(const char16_t* keyword)
{
    static constexpr std::pair<std::u16string_view, int32_t> kNations[] = { { u"KOREA", 0 }, { u"JAPAN", 1 },
        { u"CHINA", 2 }, { u"EUROPE", 3 }, { u"BAGDAD", 4 }, { u"SOUTHEASTASIA", 5 } };
    // An unknown keyword gives 0, the same number as KOREA.
    return FindKeyword(kNations, keyword);
}

int32_t cltVillageManager::FindStructureKindByKeyword(const char16_t* keyword)
{
    static constexpr std::pair<std::u16string_view, int32_t> kKinds[] = { { u"CITYHALL", STRUCTURE_CITYHALL },
        { u"BANK", STRUCTURE_BANK }, { u"MARKET", STRUCTURE_MARKET }, { u"FIGHT", STRUCTURE_FIGHT },
        { u"GUILD", STRUCTURE_GUILD }, { u"HOSPITAL", STRUCTURE_HOSPITAL }, { u"WARPSTATION", STRUCTURE_WARPSTATION },
        { u"TRAININGSCHOOL", STRUCTURE_TRAININGSCHOOL }, { u"WAREHOUSE", STRUCTURE_WAREHOUSE },
        { u"TRADINGPOST", STRUCTURE_TRADINGPOST }, { u"GUILDHOUSE", STRUCTURE_GUILDHOUSE },
        { u"BATERPOST", STRUCTURE_BATERPOST } };
    // No structure has kind 0, so here 0 clearly means an unknown keyword.
    return FindKeyword(kKinds, keyword);
}

// --- Tables ----------------------------------------------------------------------------------------------------------

bool cltVillageManager::LoadVillage()
{
    int32_t unique, nameText, flagB, valueD, valueE;
    char16_t nation[32], used[32], flagA[32], flagC[64];
    // Runs once the row's cells are in the locals above, so the order of the arguments to
    // ReadTable must follow the table's columns.
    const auto add = [&]
    {
        if (std::u16string_view(used) != u"TRUE")
            return;
        // A village loaded before is reset in place, so pointers to it stay good. Its gate, sites
        // and enabled flag return to their defaults, and the gate must be set again.
        auto& village = villages[unique];
        if (!village)
            village = std::make_unique<cltVillageInfo>();
        *village = {};
        village->unique = unique;
        village->nation = FindNationByKeyword(nation);
        CopyText(village->name, 31, GetText_Map(nameText));
        village->flagA = std::u16string_view(flagA) == u"TRUE";
        village->flagB = flagB > 0;
        village->flagC = std::u16string_view(flagC) == u"TRUE";
        village->valueD = valueD;
        village->valueE = valueE;
    };
    if (!ReadTable(u"Village/VillageInfo.ndt", "cltVillageManager::LoadVillage", add, unique, kSkipCell, nameText,
            nation, used, flagA, flagB, flagC, valueD, valueE))
        return false;

    // Rebuilt from the whole map, which also holds villages of an earlier load that the table no
    // longer lists.
    uniques.clear();
    for (const auto& [number, village] : villages)
        uniques.push_back(number);
    if (uniques.size() > kMaxVillages)
    {
        ShowMessageBoxF(u"cltVillageManager::SetVillageUnique", u"MAX_VILLAGE_NUMBER OVER");
        // Only the list of numbers is cut. Villages beyond the limit can still be found by number
        // or name, but GetVillageUniqueAt and GetRandomVillage do not reach them.
        uniques.resize(kMaxVillages);
    }
    // Has to follow the loop over the table, since it looks up villages that must already exist.
    // Its result does not affect the one returned here.
    LoadVillageNeedStrInfo();
    return true;
}

bool cltVillageManager::LoadVillageNeedStrInfo()
{
    int32_t unique;
    char16_t keyword[64];
    const auto lacks = [&]
    {
        const int32_t kind = FindStructureKindByKeyword(keyword);
        // Rows with an unknown village or keyword are passed over. The highest kind in the keyword
        // table is 32, within the 50 flags.
        if (cltVillageInfo* const village = GetVillageInfo(unique); village && kind)
            village->needed[kind] = true;
    };
    return ReadTable(u"Village/VillageNeedStrInfo.ndt", "cltVillageManager::LoadVillageNeedStrInfo", lacks, unique,
        kSkipCell, keyword);
}

void cltVillageManager::SetVillagePosition(int32_t village, int32_t outerMap, int32_t villageMap, int32_t x, int32_t y)
{
    // An unknown village is ignored, so the villages must be loaded before their positions are
    // set.
    if (cltVillageInfo* const info = GetVillageInfo(village))
        info->gate = { outerMap, villageMap, x, y };
}

// --- Questions -------------------------------------------------------------------------------------------------------

cltVillageInfo* cltVillageManager::GetVillageInfo(int32_t village) const
{
    const auto found = villages.find(village);
    return found != villages.end() ? found->second.get() : nullptr;
}

const char16_t* cltVillageManager::GetVillageName(int32_t village) const
{
    // Number 0 has no name to give, even if the table holds such a village.
    const cltVillageInfo* const info = village > 0 ? GetVillageInfo(village) : nullptr;
    return info ? info->GetName() : nullptr;
}

uint8_t cltVillageManager::GetVillageByte(int32_t village) const
{
    const cltVillageInfo* const info = GetVillageInfo(village);
    // 1 for an enabled village, 0 for a disabled or unknown one.
    return info && info->IsEnabled();
}

int32_t cltVillageManager::GetVillageUniqueAt(int32_t position) const
{
    return position >= 0 && size_t(position) < uniques.size() ? uniques[size_t(position)] : -1;
}

int32_t cltVillageManager::FindVillageByName(const char16_t* name) const
{
    // Compares whole names exactly and skips numbers of 0 or less.
    if (name)
        for (const auto& [unique, village] : villages)
            if (unique > 0 && std::u16string_view(village->GetName()) == name)
                return unique;
    return -1;
}

int32_t cltVillageManager::FindNearestVillage(int32_t outerMap, int32_t x, int32_t y) const
{
    constexpr int32_t kFarthest = 10'000;
    // Village 1 is the answer when no gate on this map is nearer than 10,000.
    int32_t nearest = 1, best = kFarthest;
    for (const auto& [unique, village] : villages)
    {
        const cltVillageInfo::Gate& gate = village->GetGate();
        // The larger of the two differences counts: from (130, 180) to a gate at (100, 100) it is
        // 80. On a tie the village met first stays.
        const int32_t distance = std::max(std::abs(x - gate.x), std::abs(y - gate.y));
        if (gate.outerMap == outerMap && distance < best)
        {
            best = distance;
            nearest = unique;
        }
    }
    return nearest;
}

int32_t cltVillageManager::GetRandomVillage() const
{
    // 0 when no village is loaded, whereas GetVillageUniqueAt answers -1 for a missing position.
    return uniques.empty() ? 0 : uniques[size_t(RandomBelow(int32_t(uniques.size())))];
}

bool cltVillageManager::IsStructureNeeded(int32_t village, int32_t structureKind) const
{
    const cltVillageInfo* const info = GetVillageInfo(village);
    return info && structureKind >= 0 && structureKind < cltVillageInfo::kStructureKinds && info->needed[structureKind];
}

cltVillageInfo* FindVillageHere()
{
    const cltCharClient* const self = FindOwnChar();
    // Goes from the player's character to its map and from there to the village. Null without a
    // character, or when the map's village number is not among those loaded.
    return self ? pclLogic->GetVillageManager().GetVillageInfo(
                      pclLogic->GetMapManager().GetMapVillage(self->GetMapIndex()))
                : nullptr;
}
