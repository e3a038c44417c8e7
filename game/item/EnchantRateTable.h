#pragma once

#include <cstdint>
#include <map>
#include <vector>

// How likely an enchantment is, by the item's group and the grade that it reaches.
class EnchantRateTable
{
public:
    static constexpr int32_t kSteps = 11;

    EnchantRateTable(); // reads the table

    int32_t GetRate(int32_t group, int32_t step, int32_t filter) const; // -1 none

private:
    struct Row
    {
        int32_t filter; // 0 fits every one
        int32_t rates[kSteps];
    };
    std::map<int32_t, std::vector<Row>> groups;
};
