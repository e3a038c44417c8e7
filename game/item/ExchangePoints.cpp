/*
 * Rates a single item by its class: a ride by its own value, a piece of jewellery by its worth.
 * Earrings and bracelets gain a fifth of that for each grade above the plain one. Whatever does
 * not suit the mode gives 0.
 */
#include "game/item/ExchangePoints.h"

#include "game/char/Lookups.h"
#include "game/item/cltItem.h"
#include "game/item/cltItemInfo.h"

int32_t GetExchangePoints(const cltItem& item, ExchangeMode mode)
{
    constexpr int32_t percentForStep = 20;
    const cltItemInfo* const info = FindItemInfo(item);
    if (!info)
        return 0;
    if (mode == kForMounts)
        return info->GetClass() == ItemClass::Ride ? info->GetClassValue(cltItemInfo::RideValueD) : 0;
    const bool isNeck = info->GetClass() == ItemClass::Necklace || info->GetClass() == ItemClass::Ring;
    const bool growsInWorth = info->GetClass() == ItemClass::Earring || info->GetClass() == ItemClass::Bracelet;
    if (!isNeck && !growsInWorth)
        return 0;
    const int32_t worth = info->GetClassValue(cltItemInfo::LookValue); // jewels show nothing: it is their worth
    const int32_t steps = growsInWorth && item.grade > cltItem::kPlainGrade ? item.grade - cltItem::kPlainGrade : 0;
    // Multiplying first keeps the fraction until the end: a worth of 7 with two steps gives 7 +
    // 280 / 100, which is 9.
    return worth + steps * worth * percentForStep / 100;
}
