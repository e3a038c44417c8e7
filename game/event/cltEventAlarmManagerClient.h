// The event calendar of LANG/…/EventAlarm.ndt.
#pragma once

#include "game/event/EventAlarm.h"

#include <array>
#include <cstdint>

class cltEventAlarmManagerClient
{
public:
    static constexpr int32_t kSize = 5;

    bool LoadData();
    bool IsActive(int32_t index) const;
    bool NoneActive() const;
    const EventAlarm& GetEntry(int32_t index) const { return entries[index >= 0 && index < kSize ? index : kSize]; }

private:
    std::array<EventAlarm, kSize + 1> entries; // the last stays empty
};
