#pragma once

#include <cstdint>

// The counters of a person that start anew each day, or with an event.
class cltPersonCounterTable
{
public:
    static constexpr int32_t kCounters = 67; // also: unknown

    static int32_t FindCounterByName(const char16_t* name);
    static int32_t GetCounterGroup(int32_t counter); // 12 none
    static int32_t FindCounterByGroup(int32_t group);
};
