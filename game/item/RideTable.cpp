#include "game/item/RideTable.h"

#include <algorithm>

void RideTable::SetTableNumbers(std::span<const int32_t> numbers)
{
    std::copy_n(numbers.begin(), std::min(numbers.size(), tableNumbers.size()), tableNumbers.begin());
}

void RideTable::SetStrengthenRows(std::span<const StrengthenRow> rows)
{
    tables.clear();
    for (const StrengthenRow& row : rows.first(std::min<size_t>(rows.size(), 200)))
    {
        tables[row.table].push_back(row);
        rowMarks.try_emplace(row.key, row.values[kModes - 1] > 0 ? 11 : 10);
    }
}

void RideTable::SetBreakRecords(std::span<const BreakRecord> records)
{
    breakRecords = {};
    std::copy_n(records.begin(), std::min(records.size(), breakRecords.size()), breakRecords.begin());
    breakLoaded = true;
}

const RideTable::BreakRecord* RideTable::FindBreakRecord(int32_t key) const
{
    const auto found = std::find_if(breakRecords.rbegin(), breakRecords.rend(),
        [&](const BreakRecord& record) { return record.key > 0 && record.key == key; });
    return found == breakRecords.rend() ? nullptr : &*found;
}

bool RideTable::FindStrengthen(
    int32_t mode, int32_t rowKey, std::span<const int32_t> numbers, int32_t* values, Pair* pairs)
{
    if (mode < 0 || mode >= kModes)
        return false;
    for (size_t i = 0; i < numbers.size(); i++)
    {
        const auto table = tables.find(numbers[i]);
        if (table == tables.end())
            return false;
        const auto row = std::ranges::find(table->second, rowKey, &StrengthenRow::key);
        if (row == table->second.end())
            continue;
        values[i] = row->values[mode];
        pairs[i] = row->pairs[mode];
        lastFoundKey = rowKey;
    }
    return true;
}

int32_t RideTable::GetRideValues(int32_t rowKey, std::vector<int32_t>& numbers) const
{
    int32_t count = 0;
    for (const int32_t number : tableNumbers)
        if (const auto table = tables.find(number); number > 0 && table != tables.end())
            for (const StrengthenRow& row : table->second)
                if (row.key == rowKey)
                {
                    numbers.push_back(row.table);
                    count++;
                }
    return count;
}

int32_t RideTable::GetRowMark(int32_t rowKey) const
{
    const auto found = rowMarks.find(rowKey);
    return found == rowMarks.end() ? 0 : found->second;
}
