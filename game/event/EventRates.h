// Rates that the server changes for an event.
#pragma once

#include "core/Lifetime.h"

#include <cstdint>

class cltEnhancedStoneEventRate
{
public:
    int32_t Apply(int32_t amount) const; // less the percentage; unchanged when nothing would be left
    void SetRate(uint16_t newPercent) { percent = newPercent; }
    int32_t GetRate() const { return percent; }

private:
    uint16_t percent = 0;
    Lives ofConnection{ LivesFor::Connection, *this };
};

int32_t GetPartyExpRate(int32_t index); // 0 and 1; 200 is shown as double, 300 as triple
void SetPartyExpRate(int32_t index, int32_t value);
bool IsReservedEventMapSlot(int32_t index); // these event maps have a way in of their own
