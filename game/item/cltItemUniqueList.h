// The seal list: which items can be sealed, and what it takes. The server sends it whole.
#pragma once

#include "core/Lifetime.h"
#include "game/item/ItemSearchResult.h"

#include <array>
#include <cstddef>
#include <cstdint>
#include <span>

class cltItemUniqueList
{
public:
    static constexpr int32_t kEntries = 100;
    struct Entry
    {
        int16_t unique = 0;
        int16_t unused = 0;
        int32_t material = 0;
        int32_t count = 0;
        int32_t unused2 = 0;
    };
    static_assert(sizeof(Entry) == 16);

    bool Set(std::span<const std::byte> bytes, bool isOpen); // all entries as a message brings them
    bool IsSealOpen() const { return open; }
    bool Accepts(int32_t unique) const;
    int32_t GetSealMaterial(int32_t unique) const; // 0 none
    int32_t GetSealCount(int32_t unique) const;
    // The player's first stack that suffices.
    ItemSearchResult FindSealMaterial(int32_t unique, int32_t* count) const;

private:
    const Entry* Find(int32_t unique) const;

    std::array<Entry, kEntries> entries;
    bool open = false;
    Lives ofConnection{ LivesFor::Connection, *this };
};
