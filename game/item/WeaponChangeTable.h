#pragma once

#include "core/Lifetime.h"

#include <array>
#include <cstddef>
#include <cstdint>

// What it takes to change a weapon's kind. Most installations have no such tables; then nothing can be changed.
class WeaponChangeTable
{
public:
    struct NeedRow
    {
        int32_t key = 0, changeValue = 0;
        int32_t stones[11] = {}; // by grade step
    };

    WeaponChangeTable();

    int32_t GetChangeValue(int32_t key) const;             // -1 none
    int32_t GetNeedStone(int32_t step, int32_t key) const; // steps 0..10; -1 none
    void SetPair(int32_t index, int32_t first, int32_t second);
    void SetNeedRow(int32_t index, const NeedRow& row)
    {
        if (index >= 0 && index < int32_t(needRows.size()))
            needRows[std::size_t(index)] = row;
    }

private:
    void LoadRates();
    void LoadNeedStones();

    std::array<NeedRow, 200> needRows{};
    std::array<std::array<int32_t, 9>, 11> rateRows{};
    std::array<std::array<int32_t, 2>, 400> pairs{};
    Lives ofConnection{ LivesFor::Connection, *this }; // servers tell other ones
};
