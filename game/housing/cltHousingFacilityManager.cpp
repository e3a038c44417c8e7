/*
 * Sorts facility codes into four kinds, picks their text by level, and works out how long a timed
 * item still runs. Validity and remaining time both rest on TimeLeft, which sets the item's period
 * against the current date of the game.
 */
#include "game/housing/cltHousingFacilityManager.h"

#include "game/char/Lookups.h"
#include "game/common/DateTexts.h"

int32_t cltHousingFacilityManager::GetFacilityKind(int32_t code) const
{
    switch (code)
    {
        case 44:
        case 256:
        case 287:
        case 291: return 0;
        case 43:
        case 253:
        case 284:
        case 288: return 1;
        case 197:
        case 254:
        case 285:
        case 289: return 2;
        case 198:
        case 255:
        case 286:
        case 290: return 3;
        default: return -1;
    }
}

int32_t cltHousingFacilityManager::GetFacilityTextId(int32_t level, int32_t code) const
{
    // Both arrays are indexed by the kind, 0 to 3, so a new kind needs an entry in each.
    static constexpr int32_t first[] = { 7431, 7427, 7440, 7435 }, last[] = { 7788, 7787, 7790, 7789 };
    const int32_t kind = GetFacilityKind(code);
    if (kind < 0 || level < 1 || level > 100)
        return 0;
    // Every 25 levels lead to the next text: code 44 at level 60 gives 7431 + 2 = 7433, and at
    // level 100 it gives 7788.
    return level == 100 ? last[kind] : first[kind] + level / 25;
}

bool cltHousingFacilityManager::IsPeriodItem(const cltItem& item) const
{
    const ItemClass itemClass = item.GetTypeIndex();
    return (itemClass == ItemClass::Scroll || itemClass == ItemClass::Pack || itemClass == ItemClass::Extra) &&
           item.slotKind[0] == cltItem::kHousingFacility && item.period.start > 0 && item.period.hours > 0;
}

// Periods of facilities count minutes of the game.
static std::chrono::duration<int64_t, GameMinutes::period> TimeLeft(const cltItem& item)
{
    const PackedTime* const now = pclLogic->GetCurDateTime();
    using Minutes = std::chrono::duration<int64_t, GameMinutes::period>;
    // The start is widened to 64 bits so that the sum cannot overflow. Without a current date the
    // answer is -1, which makes the item invalid.
    return now ? Minutes(int64_t(item.period.start) + item.period.hours) - PackedDateToMinutes(*now) : Minutes(-1);
}

bool cltHousingFacilityManager::IsPeriodItemValid(const cltItem& item) const
{
    // An item with exactly 0 left is still valid.
    return IsPeriodItem(item) && item.slotValue[0] && TimeLeft(item).count() >= 0;
}

cltHousingFacilityManager::Remaining cltHousingFacilityManager::GetRemainingTime(const cltItem& item) const
{
    // At least one minute is reported, even when the period has run out. 1501 minutes give 1 day,
    // 1 hour and 1 minute.
    const int64_t minutes =
        std::max<int64_t>(std::chrono::duration_cast<std::chrono::minutes>(TimeLeft(item)).count(), 1);
    return { int32_t(minutes / 1440), int32_t(minutes / 60 % 24), int32_t(minutes % 60) };
}
