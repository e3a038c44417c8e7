// Letters that explain a thing when the player first meets it: an item, a level, a fallen mercenary.
#pragma once

#include <cstdint>
#include <vector>

class cltItemHelpManager
{
public:
    static constexpr int32_t kEntries = 200;

    cltItemHelpManager(); // reads the table

    // Is a letter about it due now? It is taken as sent then.
    bool CheckHelp(int32_t type, int32_t id);
    const char16_t* GetHelpText(int32_t type, int32_t id) const; // a line over the game may go with it; null: unknown

private:
    struct Entry
    {
        int32_t type = 0, id = 0, maximumLevel = 0, helpText = 0, messageText = 0;
        uint32_t delay = 0, lastTime = 0; // ms
        bool wasSent = false;
    };

    const Entry* Find(int32_t type, int32_t id) const;

    std::vector<Entry> entries;
};

void ShowItemHelp(int32_t type, int32_t id); // type 0 … 16; a letter when one is due
