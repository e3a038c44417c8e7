/*
 * Defines three of the equipment sums and two lookups, GetSolInfoOfSquad and ShortPairListFind,
 * with bodies that only invoke NOT_BUILT. Arguments are ignored, and the reference handed to
 * ShortPairListFind is not written.
 */
#include "game/item/EquipmentSums.h"

#include "core/NotBuilt.h"

int32_t SumEquipOption(const cltItem*, int32_t, int32_t, int32_t) { return NOT_BUILT("sum equip option"); }
int32_t SumEquipValue(const cltItem*, int32_t, cltItem::Scale, cltItem::AttackRates)
{
    return NOT_BUILT("sum equip value");
}
int32_t SumExtraValue1(const cltItem*, cltItem::Scale) { return NOT_BUILT("sum extra value1"); }
cltSolInfo* GetSolInfoOfSquad(const SquadRecord&, int32_t) { return NOT_BUILT("get sol info of squad"); }
bool ShortPairListFind(const std::vector<ShortPair>&, int16_t, int16_t&) { return NOT_BUILT("short pair list find"); }
