// Letters that explain an item when a player first meets it.
#pragma once

#include <cstdint>

struct ItemHelpEntry
{
    int32_t type = 0, id = 0, maximumLevel = 0, delayMs = 0, helpText = 0, messageText = 0;
};
static_assert(sizeof(ItemHelpEntry) == 24);

class cltItemHelpManager
{
public:
    const char16_t* GetHelpText(int32_t type, int32_t id) const;
    ItemHelpEntry* CheckHelp(int32_t type, int32_t id);
};

void ShowItemHelp(int32_t type, int32_t id); // type 0 … 16; a letter when one is due
