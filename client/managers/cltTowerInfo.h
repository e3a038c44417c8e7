// The floors of the towers: message 4963.
#pragma once

#include <cstdint>

class cltMsg;

class cltTowerInfo
{
public:
    struct Entry;

    void SetAll(const cltMsg& msg);
    const Entry* Find(int32_t key) const;
    bool HasValue(int32_t value) const;
    bool ContainsFloor(int32_t floor) const;
};
