/*
 * Defines FindMatchingSlot by returning what NOT_BUILT gives for its name.
 */
#include "core/NotBuilt.h"
#include "dialogs/event/SharedRecords.h"

bool FindMatchingSlot(const RegisteredItemList&, uint8_t, int16_t, uint8_t, uint8_t)
{
    return NOT_BUILT("FindMatchingSlot");
}
