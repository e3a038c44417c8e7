/*
 * Stores option rates by key and scales them by the grade of the item that asks.
 */
#include "game/item/cltRandomCapabilityInfo.h"

void cltRandomCapabilityInfo::Add(int32_t key, int32_t option, int32_t rate) { rates.try_emplace(key, option, rate); }

float cltRandomCapabilityInfo::GetRate(int32_t& option, uint16_t key, uint8_t grade) const
{
    const auto found = rates.find(key);
    if (key == 0 || found == rates.end())
        return 0;
    option = found->second.option;
    const auto rate = float(found->second.rate);
    // Grade 5 is neutral: a rate of 10 gives 12 at grade 7 and 8 at grade 3. Zero and negative
    // rates are not scaled.
    return rate > 0 ? rate + float(grade - 5) * 0.1f * rate : rate;
}
