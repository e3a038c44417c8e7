// Which of the server's events are on, for whom and until when.
#pragma once

#include "core/Lifetime.h"
#include "game/event/EventSwitchEntry.h"

#include <array>
#include <cstdint>
#include <string_view>

class cltMsg;

class cltEventSwitchTable
{
public:
    static constexpr int32_t kSize = 100;

    void SetAll(const cltMsg& msg);

    bool IsEventOn(int32_t kind, int32_t level) const { return FindEvent(kind, level) >= 0; } // for that level, now
    bool IsKindOn(int32_t kind) const;                                                        // for any level
    int32_t FindEvent(int32_t kind, int32_t level) const;                                     // -1: none
    std::u16string_view GetText(int32_t kind) const;                                          // empty: no such event
    std::u16string_view GetTextAt(int32_t kind, int32_t index) const;
    bool EndsToday(int32_t kind) const;
    int32_t GetLowestLevel(int32_t kind) const; // -1: no such event

private:
    std::array<EventSwitchEntry, kSize> entries;
    Lives ofConnection{ LivesFor::Connection, *this };
};
