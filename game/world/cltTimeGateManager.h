// The 20 gates that open by the clock.
#pragma once

#include <cstdint>

class cltTimeGateManager
{
public:
    bool IsTimeGate(int32_t key) const;
    int32_t GetTimeGateDestinationMap(int32_t key) const;
    bool IsTimeGateOpen(int32_t key) const;
};
