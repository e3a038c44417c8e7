// Maps that belong to an event.
#pragma once

#include <cstdint>

class EventMapList
{
public:
    bool ContainsMap(int32_t map) const;
};
