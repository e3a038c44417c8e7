// Holds back a burst of different guarded requests: while one of them was sent a moment ago, another waits for the
// player's next try. Without guarded types every message passes.
#pragma once

#include "net/cltMsg.h"

class RequestGuard
{
public:
    void Add(uint16_t type) { types.push_back(type); }
    bool Pass(const cltMsg& msg, uint32_t now);

private:
    bool IsGuarded(const cltMsg& msg) const;

    std::vector<uint16_t> types;
    uint16_t armed = 0; // the guarded type sent last; 0: none
    uint32_t start = 0;
};
