// Who hands out an item in the middle of a quest, by the step that asks for it.
#pragma once

#include <cstdint>
#include <vector>

class MiddleRewardRegistry
{
public:
    struct Entry
    {
        int32_t step, item;
        int32_t quest; // whose giver hands it out
    };

    void Register(int32_t step, int32_t item, int32_t quest); // step and item from 1
    const std::vector<Entry>& GetEntries() const { return entries; }

private:
    std::vector<Entry> entries;
};
