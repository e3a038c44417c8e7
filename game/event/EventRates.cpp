/*
 * Holds event rates and applies the enhanced stone discount.
 */
#include "game/event/EventRates.h"

#include "core/Lasting.h"

#include <array>
#include <cstddef>

int32_t cltEnhancedStoneEventRate::Apply(int32_t amount) const
{
    // Multiplied in 64 bits against overflow, then rounded down: 10 percent off 50 gives 45, but 5
    // stays 5. At 100 percent the amount stays whole.
    const auto less = int32_t(int64_t(amount) * percent / 100);
    return less > 0 && amount > less ? amount - less : amount;
}

static std::array<int32_t, 2>& PartyExpRates()
{
    static OfConnection<std::array<int32_t, 2>> rates;
    return rates;
}

int32_t GetPartyExpRate(int32_t index) { return index == 0 || index == 1 ? PartyExpRates()[size_t(index)] : -1; }

void SetPartyExpRate(int32_t index, int32_t value)
{
    if (index == 0 || index == 1)
        PartyExpRates()[size_t(index)] = value;
}

bool IsReservedEventMapSlot(int32_t index) { return index >= 19 && index <= 24; }
