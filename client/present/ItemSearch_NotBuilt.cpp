/*
 * Answers the item search with NOT_BUILT's result; text and boxes stay untouched.
 */
#include "client/present/ItemSearch.h"

#include "core/NotBuilt.h"

int32_t SearchItemsByName(char16_t*, int32_t, CDUIComboBox*, CDUIComboBox*, bool, bool, bool)
{
    return NOT_BUILT("search items by name");
}
