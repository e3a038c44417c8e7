#pragma once

#include <array>
#include <cstdint>

#include "game/item/ItemSearchResult.h"

// The seal list: which items can be sealed, and what it takes.
class cltItemUniqueList
{
public:
    struct Entry
    {
        int16_t unique = 0;
        int16_t unused = 0;
        int32_t material = 0;
        int32_t count = 0;
    };
    static constexpr int32_t kEntries = 100;

    void Set(const Entry* newEntries, int32_t count, bool isOpen);
    bool IsSealOpen() const { return open; }
    bool Accepts(int32_t unique) const;
    int32_t GetSealMaterial(int32_t unique) const;
    int32_t GetSealCount(int32_t unique) const;
    ItemSearchResult FindSealMaterial(int32_t unique, int32_t* count) const;

private:
    std::array<Entry, kEntries> entries;
    bool open = false;
};
