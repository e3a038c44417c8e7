/*
 * Collects the rate rows in a list per group; a lookup takes the first row that fits.
 */
#include "game/item/EnchantRateTable.h"

#include "base/ReadTable.h"

EnchantRateTable::EnchantRateTable()
{
    int32_t group;
    Row row;
    ReadSection(
        u"Item/EnchantRateInfo.ndt", nullptr, u"EnchantRateInfo", [&] { groups[group].push_back(row); }, group,
        row.filter, row.rates);
}

int32_t EnchantRateTable::GetRate(int32_t group, int32_t step, int32_t filter) const
{
    const auto found = groups.find(group);
    // Rows are tried in table order. A cell of -1 is passed over, so a later row can still supply
    // the rate.
    if (step >= 0 && step < kSteps && found != groups.end())
        for (const Row& row : found->second)
            if ((row.filter == 0 || row.filter == filter) && row.rates[step] != -1)
                return row.rates[step];
    return -1;
}
