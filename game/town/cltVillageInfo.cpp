/*
 * Works out a village's figures and keeps its building state. SetStructures takes over the
 * server's account of sites, built and needed structures, listed entries and development, and the
 * other methods read or adjust that copy. PlaceSite and RemoveSite change the sites and the built
 * flags together. The sums over the listed entries feed the development text, and trading rows
 * price themselves from their stock.
 */
#include "game/town/cltVillageInfo.h"

#include "base/NamedText.h"
#include "core/Random.h"
#include "game/char/Lookups.h"
#include "game/common/Texts.h"
#include "game/starstone/cltSofumInfo.h"
#include "game/world/cltVillageStructureSet.h"
#include "net/records/Village.h"

#include <algorithm>

int64_t TradingPostRow::GetBasePrice() const
{
    const cltItemInfo* const info = FindItemInfo(item);
    constexpr int32_t worth = 1; // their tables have no price, but what they are worth
    // Goods of the Special class take their worth from the class values; others have a plain
    // price.
    return !info ? 0 : info->GetClass() == ItemClass::Special ? info->GetClassValue(worth) : info->GetPrice();
}

int64_t TradingPostRow::GetPrice() const
{
    if (item.count < 0)
        return 0;
    constexpr float kLowest = 0.5f, kHighest = 1.5f;
    // An empty stock gets the highest factor outright, which also avoids dividing by zero. With a
    // reference of 100, a stock of 80 gives 1.25 and one of 400 gives 0.25, raised to 0.5; a base
    // price of 1000 then becomes 1250 or 500.
    const float scarcity = item.count == 0 ? kHighest : float(referenceStock) / float(item.count);
    return int64_t(double(GetBasePrice()) * std::clamp(scarcity, kLowest, kHighest));
}

int32_t cltVillageInfo::GetVillagePoint() const
{
    // A value earns its full 100 points at a hundredth of the population. With 5000 people the
    // share is 50, so a value of 25 earns 50 points. The floor of 1 keeps the division valid for
    // small or empty villages.
    const int64_t share = std::max(development.population > 0 ? development.population / 100 : 1, 1);
    int64_t sum = 0;
    for (const int32_t value : development.values)
        sum += std::clamp<int64_t>(int64_t(value) * 100 / share, 0, 100);
    // The plain average: points of 50, 100, 100, 0 and 20 give 54.
    return int32_t(sum / std::ssize(development.values));
}

bool cltVillageInfo::BuildDevelopmentText(char16_t* out, size_t capacity) const
{
    constexpr int32_t kPopulation = 160, kFood = 161, kHarvest = 162, kPoint = 163, kOwnRoom = 100'000;
    if (capacity < 1)
        return false;
    int32_t sums[8];
    SumSites(sums);
    std::u16string text;
    char16_t line[128];
    const auto add = [&](int32_t id, const auto&... values)
    {
        FormatNamedText(line, GetText_TextmgrGlobal(id), values...);
        text += line;
    };
    // The limit shown is the room of the listed structures plus 100,000 that the village has
    // without them.
    add(kPopulation, u"$curpopnum", development.population, u"$popnum", sums[0] + kOwnRoom);
    add(kFood, u"$curfood", development.food, u"$storage", sums[7]);
    add(kHarvest, u"$food", sums[1]);
    add(kPoint, u"$villagepoint", GetVillagePoint());
    CopyText(out, capacity, text);
    return true;
}

void cltVillageInfo::SetStructures(const VillageStructures& told)
{
    // The copies do not check the target's size, so the told arrays must not be longer than the
    // ones here.
    std::ranges::copy(told.sites, sites.begin());
    std::ranges::copy(told.built, built.begin());
    // The server's flag is reversed: 0 means needed.
    std::ranges::transform(told.needed, needed.begin(), [](uint8_t notNeeded) { return notNeeded == 0; });
    std::ranges::transform(told.listed, listed.begin(),
        [](const auto& entry) {
            return ListedStructure{ entry.x, entry.y, entry.kind };
        });
    development.population = told.population;
    development.food = told.food;
    std::ranges::copy(told.development, development.values);
}

bool cltVillageInfo::HasSiteKind(int32_t kind) const { return std::ranges::find(sites, kind) != sites.end(); }

static int32_t StructureIndex(int32_t kind) { return pclLogic->GetVillageStructureSet().FindStructureIndex(kind); }

bool cltVillageInfo::PlaceSite(int32_t kind, int32_t site)
{
    // Kind 0 is refused as well, since the free site itself already matches it in HasSiteKind.
    if (site < 0 || site >= kSites || sites[site] || HasSiteKind(kind))
        return false;
    sites[site] = int16_t(kind);
    // A kind without a row in the structure table still takes the site, only no built flag is set.
    if (const int32_t index = StructureIndex(kind); index >= 0 && index < kStructureKinds)
        built[index] = true;
    return true;
}

bool cltVillageInfo::RemoveSite(int32_t site)
{
    // GetSite gives 0 both for a free site and for one out of range, so this covers both.
    if (!GetSite(site))
        return false;
    // Must come before the site is cleared, as the kind is read from it.
    if (const int32_t index = StructureIndex(sites[site]); index >= 0 && index < kStructureKinds)
        built[index] = false;
    sites[site] = 0;
    return true;
}

bool cltVillageInfo::IsBuilt(int32_t structureIndex) const
{
    return structureIndex >= 0 && structureIndex < kStructureKinds && built[structureIndex];
}

static bool IsUsed(const cltVillageInfo::ListedStructure& entry) { return entry.kind > 0; }

bool cltVillageInfo::HasListedKind(int32_t kind) const
{
    return kind > 0 && std::ranges::find(listed, kind, &ListedStructure::kind) != listed.end();
}

int32_t cltVillageInfo::CountListed() const { return int32_t(std::ranges::count_if(listed, IsUsed)); }

const cltVillageInfo::ListedStructure* cltVillageInfo::GetRandomListed() const
{
    int32_t skip = RandomBelow(CountListed());
    // skip goes down only on used entries: with entries used at 0, 3 and 4, a skip of 1 picks 3.
    // With nothing listed the result is null.
    const auto entry = std::ranges::find_if(listed, [&](const auto& each) { return IsUsed(each) && skip-- == 0; });
    return entry != listed.end() ? &*entry : nullptr;
}

void cltVillageInfo::SumSites(int32_t (&sums)[8]) const
{
    // Sums columns 7 to 14 of the entries' rows. Despite the name it goes over the listed
    // structures, not the nine sites.
    constexpr int32_t kFirstColumn = 7;
    std::ranges::fill(sums, 0);
    for (const ListedStructure& entry : listed)
        if (const Sofum* const prop = IsUsed(entry) ? pclLogic->GetSofumInfo().GetSofum(entry.kind) : nullptr)
            for (int32_t i = 0; i < std::ssize(sums); i++)
                sums[i] += prop->GetColumn(kFirstColumn + i);
}

void cltVillageInfo::SumSites(int32_t (&sums)[5]) const
{
    int32_t all[8];
    SumSites(all);
    std::copy_n(all, std::size(sums), sums);
}

int32_t cltVillageInfo::FindTradingRow(int32_t itemUnique) const
{
    const auto row = std::ranges::find(trading, itemUnique, [](const auto& each) { return each.item.unique; });
    // Numbers of 0 or less give -1 even when a row holds them.
    return itemUnique > 0 && row != trading.end() ? int32_t(row - trading.begin()) : -1;
}
