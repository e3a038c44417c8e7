#include "game/item/EquipmentSums.h"

#include <algorithm>

int32_t ClampToTenThousand(cltItem& item, int32_t count)
{
    return item.count = int16_t(std::clamp(count, 0, cltItem::kMaxCount));
}
