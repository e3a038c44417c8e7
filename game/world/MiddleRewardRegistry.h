// Who hands out an item in the middle of a quest, by the step that asks for it.
#pragma once

#include <cstdint>
#include <vector>

class MiddleRewardRegistry
{
public:
    struct Entry
    {
        int32_t step, item, npcKind;
    };

    void Register(int32_t step, int32_t item, int32_t npcKind); // step and item from 1, kind 0..7999
    const std::vector<Entry>& GetEntries() const { return entries; }

private:
    std::vector<Entry> entries;
};
