// The extra options that single items carry: which option each stands for, and how much it adds. Message 4990 brings
// them one by one.
#pragma once

#include "core/Lifetime.h"

#include <cstdint>
#include <map>

class cltRandomCapabilityInfo
{
public:
    void Add(int32_t key, int32_t option, int32_t rate);               // a known key keeps its values
    float GetRate(int32_t& option, uint16_t key, uint8_t grade) const; // 0, and nothing written, for an unknown key

private:
    struct Rate
    {
        int32_t option, rate;
    };
    std::map<int32_t, Rate> rates;
    Lives ofConnection{ LivesFor::Connection, *this };
};
