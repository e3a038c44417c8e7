/*
 * Checks the rows of a merchant's page and turns a chosen one into an item.
 */
#include "game/trade/NpcSellPage.h"

#include "game/item/cltItem.h"

#include <algorithm>

bool NpcSellRow::IsValid() const
{
    // A price of 0 passes only when both the exchange item and its count are above 0.
    const bool hasPrice = price > 0 || (exchangeItem > 0 && exchangeCount > 0);
    // Levels 0 and 0 mean no limit; 10 to 20 passes, but 0 to 20 and 20 to 10 do not.
    const bool hasLevels = lowestLevel == 0 ? highestLevel == 0 : lowestLevel > 0 && lowestLevel <= highestLevel;
    return unique > 0 && hasPrice && stock > 0 && hasLevels;
}

void NpcSellRow::MakeItem(cltItem& item, bool countMode) const
{
    // Init comes first, since only four fields are set afterwards.
    item.Init();
    item.unique = unique;
    item.variant = int16_t(variant);
    item.grade = grade;
    item.count = countMode ? int16_t(std::clamp<int32_t>(stock, 0, cltItem::kMaxCount)) : int16_t(1);
}

bool NpcSellPage::IsValid() const { return std::ranges::any_of(rows, &NpcSellRow::IsValid); }

bool NpcSellPage::MakeRowItem(int32_t row, cltItem& item) const
{
    // The range is tested before the row is read; on false the item stays untouched.
    if (row < 0 || row >= kRows || !rows[row].IsValid())
        return false;
    rows[row].MakeItem(item, countMode == 1);
    return true;
}
