// The menus by which one talks with the people of a house: each entry's number says where it hangs, a byte a level.
#pragma once

#include <cstdint>
#include <span>
#include <vector>

struct HouseMenuEntry
{
    uint32_t id = 0; // 0x02010000: the first below the second
    int32_t label = -1, talk = -1;
    uint32_t flags = 0;
};

uint32_t GetParentMenu(uint32_t id);
bool IsBelowMenu(uint32_t id, uint32_t menu);                                              // directly
const HouseMenuEntry* FindMenuEntry(std::span<const HouseMenuEntry> entries, uint32_t id); // null: unknown
