#include "game/item/WeaponChangeTable.h"

WeaponChangeTable::WeaponChangeTable()
{
    LoadRates();
    LoadNeedStones();
}
