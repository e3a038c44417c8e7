#include "game/item/cltItemManagerCommon.h"

#include "game/item/AtlasStoneUseTable.h"
#include "game/item/EnchantRateTable.h"
#include "game/item/MarketPriceTable.h"
#include "game/item/RideTable.h"
#include "game/item/SpecialStrengthenInfo.h"
#include "game/item/StoryBookTable.h"
#include "game/item/WeaponChangeTable.h"

cltItemManagerCommon::cltItemManagerCommon()
    : items(1), slotOfUnique(kUniques), hasVariants(kUniques), dictionaries(new decltype(dictionaries)::element_type),
      storyBooks(std::make_unique<StoryBookTable>()), specialStrengthen(std::make_unique<SpecialStrengthenInfo>()),
      enchantRates(std::make_unique<EnchantRateTable>()), weaponChange(std::make_unique<WeaponChangeTable>()),
      stoneUse(std::make_unique<AtlasStoneUseTable>()), rideTable(std::make_unique<RideTable>())
{
}

cltItemManagerCommon::~cltItemManagerCommon() = default;
