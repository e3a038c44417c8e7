/*
 * Reads the collection sets from a wide table, taking cells by position, and tells whether an item
 * of a given grade fits a slot of a set. Table grades are shifted by ParseGrade while loading, so
 * FindSlot compares them directly with the grade it is given.
 */
#include "game/item/ItemCollectSetTable.h"

#include "base/ReadTable.h"
#include "game/item/ItemKeywords.h"

// Cells 0 to 11 are raised by 5, so 3 becomes 8. A negative cell counts like 0 and gives 5,
// kAnyGrade above 11 stays as it is, and the rest become 0.
static int32_t ParseGrade(int32_t cell)
{
    if (cell < 0)
        return 5;
    return cell <= 11 ? cell + 5 : cell == ItemCollectSet::kAnyGrade ? cell : 0;
}

ItemCollectSetTable::ItemCollectSetTable()
{
    NDataReader table;
    if (!table.Load(u"Item/ItemCollectSetInfo.ndt") || !table.BeginSection(u"ItemCollectSetInfo"))
        return;
    for (; !table.IsEnd(); table.NextLine())
    {
        const auto cells = table.GetRowColumns();
        const auto text = [&](size_t i) { return i < cells.size() ? cells[i] : std::u16string_view(); };
        const auto number = [&](size_t i)
        {
            // The cell is a view, so it is copied to give the cursor terminated text. A missing
            // cell leaves just the carriage return.
            const std::u16string ended = std::u16string(text(i)) + u"\r";
            return int32_t(CellCursor<false>{ ended.c_str() }.TakeInteger());
        };
        if (cells.size() < 2)
            continue;
        ItemCollectSet set;
        for (int32_t i = 0; i < ItemCollectSet::kSlots && size_t(19 + 3 * i) < cells.size(); i++)
        {
            // A slot takes three cells: the first has its unique in 19 and its grade in 21, the
            // second in 22 and 24. A negative unique ends the list.
            const int32_t unique = number(size_t(19 + 3 * i));
            if (unique < 0)
                break;
            set.slots[i] = { unique, ParseGrade(number(size_t(21 + 3 * i))) };
            set.slotCount = i + 1;
            set.id = number(0);
            set.value = number(1);
            set.active = number(3);
        }
        // A bonus takes five cells, the first 4 to 8, the second 9 to 13.
        for (size_t i = 0; i < set.bonuses.size(); i++)
            set.bonuses[i] = { FindAttackClassByName(text(4 + 5 * i)), number(5 + 5 * i),
                FindOptionKindByName(text(6 + 5 * i)), number(7 + 5 * i), number(8 + 5 * i) };
        sets.push_back(set);
    }
}

bool ItemCollectSetTable::FindSlot(int32_t unique, int32_t grade, bool* any) const
{
    for (const ItemCollectSet& set : sets)
        for (const ItemCollectSet::Slot& slot : set.slots)
        {
            if (slot.unique == 0)
                break;
            if (slot.unique != unique || (slot.grade != grade && slot.grade != ItemCollectSet::kAnyGrade))
                continue;
            // The flag is only ever set, so the caller has to clear it beforehand. An exact grade
            // leaves it untouched.
            if (slot.grade != grade)
                *any = true;
            return true;
        }
    return false;
}
