#pragma once

#include "game/char/cltSolInfo.h"

// A mercenary who waits in a hall.
class cltStoredSolInfo : public cltSolInfo
{
public:
    static constexpr size_t kWireSize = 988;

    bool ReadWire(std::span<const std::byte> bytes);
    void ResetStored();

    PackedTime storedPeriod;
    int32_t state = 0;
};
