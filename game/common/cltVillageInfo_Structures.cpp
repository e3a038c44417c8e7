#include "game/common/cltVillageInfo.h"
#include "net/records/Village.h"

#include <algorithm>

void cltVillageInfo::SetStructures(const VillageStructures& told)
{
    std::ranges::copy(told.sites, sites.begin());
    std::ranges::copy(told.built, built.begin());
    std::ranges::copy(told.needed, needed.begin());
    std::ranges::transform(told.listed, listed.begin(),
        [](const auto& entry) {
            return ListedStructure{ entry.x, entry.y, entry.kind };
        });
    development.population = told.population;
    development.food = told.food;
    std::ranges::copy(told.development, development.values);
}
