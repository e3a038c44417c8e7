#include "core/NotBuilt.h"
#include "dialogs/event/SharedRecords.h"

int32_t ClampToTenThousand(cltItem&, int32_t) { return NOT_BUILT("ClampToTenThousand"); }
bool FindMatchingSlot(const RegisteredItemList&, uint8_t, int16_t, uint8_t, uint8_t)
{
    return NOT_BUILT("FindMatchingSlot");
}
