/*
 * Defines the public methods of AtlasStoneUseTable with bodies that only invoke NOT_BUILT; the
 * queries ignore their arguments and return what it yields. The same methods are defined in
 * AtlasStoneUseTable.cpp, so a program can link just one of the two.
 */
#include "game/item/AtlasStoneUseTable.h"

#include "core/NotBuilt.h"

void AtlasStoneUseTable::Load() { NOT_BUILT("load"); }
int32_t AtlasStoneUseTable::GetNeededStones(int32_t, int32_t) const { return NOT_BUILT("get needed stones"); }
bool AtlasStoneUseTable::HasEnoughStones(int32_t, const cltCharCommon&, int32_t) const
{
    return NOT_BUILT("has enough stones");
}
bool AtlasStoneUseTable::CanUseMore(int32_t, const cltCharCommon&, int32_t) const { return NOT_BUILT("can use more"); }
int32_t AtlasStoneUseTable::GetAddedAmount(int32_t, int32_t) const { return NOT_BUILT("get added amount"); }
int32_t AtlasStoneUseTable::GetPersonIndunExtraTime(int32_t) const { return NOT_BUILT("get person indun extra time"); }
