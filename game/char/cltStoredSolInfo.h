#pragma once

#include "game/char/cltSolInfo.h"

// A mercenary who waits in a hall.
class cltStoredSolInfo : public cltSolInfo
{
public:
    static constexpr size_t kWireSize = 988;

    bool ReadWire(std::span<const std::byte> bytes);
    void ResetStored();
    void SetRent(const uint32_t (&told)[2]); // until a date, or since an hour for so many

    PackedTime storedPeriod;
    int32_t state = 0;
};
