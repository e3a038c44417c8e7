// Periods of point events, three types of up to 50: message 4597.
#pragma once

#include "core/Lifetime.h"

#include <array>
#include <cstdint>
#include <vector>

class cltMsg;

struct PointEventPeriod
{
    int64_t start = 0, end = 0; // seconds
    int32_t values[4] = {};
    int32_t kind = 0; // -1: any
    uint8_t used = 0;
    uint8_t unused37[3] = {};
};
static_assert(sizeof(PointEventPeriod) == 40);

class cltPointEventInfo
{
public:
    void SetAll(const cltMsg& msg);
    bool Find(int32_t type, int32_t kind, int64_t time, PointEventPeriod& out) const;
    bool AnyContains(int64_t time) const;
    std::vector<int32_t> FindRunning(int64_t time) const; // their kinds
    const std::vector<PointEventPeriod>& GetList(int32_t type) const { return lists[type >= 0 && type < 3 ? type : 3]; }

private:
    std::array<std::vector<PointEventPeriod>, 4> lists; // the last stays empty
    Lives ofConnection{ LivesFor::Connection, *this };
};

void RequestPointEventInfo();
