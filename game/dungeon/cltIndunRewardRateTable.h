// How much more than usual each person's dungeon rewards during an event, as the server tells.
#pragma once

#include "net/TextField.h"

#include <array>
#include <cstdint>

class cltIndunRewardRateTable
{
public:
    struct Entry
    {
        int32_t dungeon = 0; // its place in the table of its kind
        TextField<64> name;
        int32_t rate = 0; // percent
    };
    using Entries = std::array<Entry, 10>;
    static_assert(sizeof(Entries) == 1360);

    void Set(const Entries& told) { entries = told; }
    int32_t GetAllRate() const; // of the entry "ALL"; -1 without one
    int32_t GetRate(int32_t dungeon) const;

private:
    Entries entries;
};
