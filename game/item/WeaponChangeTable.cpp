/*
 * Loads the rates, pairs and needed stones for changing weapons when constructed, and looks up the
 * stones by key. Missing files leave the arrays zeroed, for which the lookups answer -1. SetPair
 * serves both the loader and outside callers.
 */
#include "game/item/WeaponChangeTable.h"

#include "base/ReadTable.h"

#include <algorithm>

WeaponChangeTable::WeaponChangeTable()
{
    LoadRates();
    LoadNeedStones();
}

void WeaponChangeTable::LoadRates()
{
    NDataLoader table;
    if (!table.LoadFile(u"Serverinfo/ALL/WeaponChangeRateInfo.ndt") || !table.FindDataBegin())
        return;
    int32_t c[9];
    for (auto& row : rateRows)
        if (table.ReadRow(c))
            row = { c[0], c[1], c[3], c[5], c[7], c[2], c[4], c[6], c[8] };

    int32_t first, second;
    table.ReadRow(first, kSkipCell, second); // headings of the second block
    // Reads to the end of the file; SetPair drops rows beyond the 400 slots.
    for (int32_t i = 0; table.ReadRow(first, kSkipCell, second); i++)
        SetPair(i, first, second);
}

void WeaponChangeTable::LoadNeedStones()
{
    size_t i = 0;
    NeedRow row;
    ReadTable(
        u"Serverinfo/ALL/WeaponChangeNeedStoneInfo.ndt", nullptr,
        [&]
        {
            needRows[i++] = row;
            // False once the last slot is filled, as one more row would be written past the array.
            return i < needRows.size();
        },
        row.key, row.changeValue, row.stones);
}

int32_t WeaponChangeTable::GetChangeValue(int32_t key) const
{
    const auto row = std::ranges::find(needRows, key, &NeedRow::key);
    // Unused rows have key 0, so a search for 0 would find one of them; it must count as none.
    return row == needRows.end() || key == 0 ? -1 : row->changeValue;
}

int32_t WeaponChangeTable::GetNeedStone(int32_t step, int32_t key) const
{
    const auto row = std::ranges::find(needRows, key, &NeedRow::key);
    return row == needRows.end() || key == 0 || step < 0 || step > 10 ? -1 : row->stones[step];
}

void WeaponChangeTable::SetPair(int32_t index, int32_t first, int32_t second)
{
    if (index >= 0 && index < int32_t(pairs.size()))
        pairs[size_t(index)] = { first, second };
}
