#pragma once

#include <array>
#include <cstdint>

// What it takes to change a weapon's kind. Most installations have no such tables; then nothing can be changed.
class WeaponChangeTable
{
public:
    WeaponChangeTable();

    int32_t GetChangeValue(int32_t key) const;             // -1 none
    int32_t GetNeedStone(int32_t step, int32_t key) const; // steps 0..10; -1 none
    void SetPair(int32_t index, int32_t first, int32_t second);

private:
    void LoadRates();
    void LoadNeedStones();

    struct NeedRow
    {
        int32_t key, changeValue;
        int32_t stones[11];
    };
    std::array<NeedRow, 200> needRows{};
    std::array<std::array<int32_t, 9>, 11> rateRows{};
    std::array<std::array<int32_t, 2>, 400> pairs{};
};
