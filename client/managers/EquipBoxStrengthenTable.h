// Costs and gains of strengthening an equipment box: message 4988.
#pragma once

#include <cstdint>

class cltMsg;

class EquipBoxStrengthenTable
{
public:
    struct Entry;

    void SetAll(const cltMsg& msg);
    const Entry* FindEntry(int32_t key) const;
    int64_t GetCost(int32_t key, int32_t level) const;
    int32_t GetValue(int32_t key, int32_t level) const;
};
