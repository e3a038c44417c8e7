/*
 * Reads the DropItem rows when constructed and keeps them in table order for GetDrops.
 */
#include "game/housing/cltHousingRouletteTable.h"

#include "base/ReadTable.h"

cltHousingRouletteTable::cltHousingRouletteTable()
{
    HousingRouletteDrop drop;
    ReadSection(
        u"LANG/ALL/HousingRouletteEvent.ndt", nullptr, u"DropItem", [&] { drops.push_back(drop); }, drop.id, drop.name,
        drop.values, drop.text);
}
