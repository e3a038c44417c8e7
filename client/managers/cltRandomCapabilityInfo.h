// How an extra option grows with the grade: message 4990.
#pragma once

#include <cstdint>

class cltMsg;

class cltRandomCapabilityInfo
{
public:
    void SetAll(const cltMsg& msg);
    float GetRate(int32_t& value, uint16_t key, uint8_t grade) const;
};
