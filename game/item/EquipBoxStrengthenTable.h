// What strengthening at the equipment box costs and how likely it succeeds, by the material.
#pragma once

#include "core/Lifetime.h"

#include <cstdint>
#include <vector>

class cltMsg;

class EquipBoxStrengthenTable
{
public:
    static constexpr int32_t kEntries = 100;

    struct Entry
    {
        int32_t key = 0; // the material
        int32_t unused4[64] = {};
        int32_t base = 0;
        int32_t value = 0;
        int32_t unused268 = 0;
    };
    static_assert(sizeof(Entry) == 272);

    void SetAll(const cltMsg& msg); // packed
    const Entry* FindEntry(int32_t key) const;
    int64_t GetCost(int32_t key, int32_t level) const;  // in money; -1: no such entry
    int32_t GetValue(int32_t key, int32_t level) const; // in percent

private:
    std::vector<Entry> entries;
    Lives ofConnection{ LivesFor::Connection, entries };
};
