// Events that strengthen whoever is on some maps: message 4961.
#pragma once

#include "core/Lifetime.h"

#include <array>
#include <cstddef>
#include <cstdint>

class cltMsg;

class cltMapBufEventInfo
{
public:
    void SetAll(const cltMsg& msg);
    void Switch(bool on) { isOn = on; }
    bool IsOn() const { return isOn; }

    bool FindActive(int32_t map); // the values are those of the event found last
    int32_t GetValueA() const { return GetValue(0); }
    int32_t GetValueB() const { return GetValue(1); }
    int32_t GetValueC() const { return GetValue(2); }
    int32_t GetValueD() const { return GetValue(3); }
    int32_t GetSubValue(int32_t index) const; // an item; -1: none
    bool HasArea(int32_t area) const;         // is there an event for this key of maps?

private:
    struct SubValue
    {
        int32_t value = -1;
        int32_t unused[3] = {};
    };
    struct Event // as the server sends it
    {
        int32_t key = -1; // of maps
        int32_t unused4 = 0;
        int64_t start = 0, end = 0;
        int32_t values[4] = {};
        uint8_t unused40[4] = {};
        SubValue subValues[3];
        int32_t lastSubValue = -1;
    };
    static_assert(sizeof(Event) == 96);

    int32_t GetValue(int32_t index) const { return current ? current->values[index] : 0; }

    std::array<Event, 100> events;
    const Event* current = nullptr;
    bool isOn = true; // until the server says otherwise
    Lives ofConnection{ LivesFor::Connection, *this };
};
