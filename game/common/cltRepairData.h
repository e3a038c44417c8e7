// What repairing costs.
#pragma once

#include "core/WhoIds.h"

#include <cstdint>
#include <vector>

class cltPItemInfo;

class cltRepairData
{
public:
    static constexpr int32_t kMaxKinds = 300;

    cltRepairData(); // reads the table

    bool HasRepairKind(int32_t kind) const { return Find(kind) != nullptr; }
    int32_t GetRepairValue(int32_t kind) const; // the material; -1 when unknown
    int32_t GetFirstRepairValue() const;

    // All three: -1 refused.
    double CalcRepairCost(int32_t kind, int32_t current, int32_t maximum) const;
    int32_t CalcMemberRepairCost(CharSlot slot, int32_t place) const;
    int32_t CalcContainerRepairCost(CharSlot slot, int32_t place, const cltPItemInfo* container) const;

private:
    struct Entry
    {
        int32_t kind, value;
        int64_t divisor, rate;
    };
    const Entry* Find(int32_t kind) const;

    std::vector<Entry> entries;
};
