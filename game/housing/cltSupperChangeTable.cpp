/*
 * Reads the supper rows once, in the constructor, and then answers lookups by number with a linear
 * search. No rows are added later, so a found pointer stays good while the table lives unchanged.
 */
#include "game/housing/cltSupperChangeTable.h"

#include "base/ReadTable.h"
#include "core/Format.h"
#include "game/char/KindIndexHash.h"

#include <algorithm>

cltSupperChangeTable::cltSupperChangeTable()
{
    SupperChange row;
    char16_t animation[64], names[7][32];
    const auto take = [&]
    {
        row.animation = animation;
        // An empty name cell gives -1. A cell that holds X is looked up as KIND_X.
        for (size_t i = 0; i < row.kinds.size(); ++i)
            row.kinds[i] = names[i][0] ? KindIndexHash::FindIndex(Format(u"KIND_%s", names[i]).c_str()) : -1;
        changes.push_back(row);
    };
    ReadTable(u"Item/SupperChange.ndt", nullptr, take, row.number, kSkipCell, animation, names[0], names[1], names[2],
        names[3], names[4], names[5], names[6]);
}

const SupperChange* cltSupperChangeTable::FindSupperChange(int32_t number) const
{
    const auto found = std::ranges::find(changes, number, &SupperChange::number);
    return number < 0 || found == changes.end() ? nullptr : &*found;
}
