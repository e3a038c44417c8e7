/*
 * Reads the stamp rows of the current language once, on construction, and copies out those whose
 * key equals an item's special enchant kind.
 */
#include "game/item/StampTable.h"

#include "base/ReadTable.h"
#include "core/Format.h"
#include "game/common/Language.h"
#include "game/item/cltItemInfo.h"

#include <algorithm>
#include <iterator>

void StampTable::Load()
{
    Row row;
    int32_t rest[6];
    ReadSection(
        Format(u"LANG/%s/Item/StampInfo.ndt", GetLanguageFolder()), nullptr, u"StampInfo",
        [&]
        {
            // The first value stands before the skipped cell, the other six after it.
            std::ranges::copy(rest, row.values + 1);
            rows.push_back(row);
        },
        row.key, row.values[0], kSkipCell, rest);
}

// True means only that the table has rows: the output may still be empty. On false it is left
// untouched.
bool StampTable::GetRowsOfItem(std::vector<Row>& out, const cltItemInfo* info) const
{
    if (!info || rows.empty())
        return false;
    out.clear();
    std::ranges::copy_if(
        rows, std::back_inserter(out), [&](const Row& row) { return row.key == info->GetSpecialEnchantKind(); });
    return true;
}
