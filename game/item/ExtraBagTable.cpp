/*
 * Searches the bags in order for an item; the two pointers carry the start in and the hit, or -1,
 * out.
 */
#include "game/item/ExtraBagTable.h"

bool ExtraBagTable::FindUnique(int32_t unique, int32_t* bag, int32_t* place) const
{
    // The given place is searched too, so going on after a hit needs place + 1.
    int32_t first = *place;
    for (int32_t b = *bag; b >= 0 && b < kBags; b++, first = 0)
        for (int32_t p = first; p >= 0 && p < kPlaces; p++)
            if (unique > 0 && bags[b].items[p].unique == unique)
            {
                *bag = b;
                *place = p;
                return true;
            }
    *bag = *place = -1;
    return false;
}

bool ExtraBagTable::FindFirstUnique(int32_t unique, int32_t* bag, int32_t* place) const
{
    *bag = *place = 0;
    return FindUnique(unique, bag, place);
}
