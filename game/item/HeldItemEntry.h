// The item that hangs on the cursor or is offered in dialogs, and who holds it. The bag shows such slots as taken.
#pragma once

#include "core/Lifetime.h"
#include "game/item/ItemEntry.h"

#include <array>
#include <cstdint>

class HeldItemEntry
{
public:
    bool Matches(uint8_t owner, int16_t unique, int16_t slot) const;
    void Hold(const ItemEntry& newEntry, int32_t holder);
    void Release(int32_t holder);
    bool HasHolder(int32_t code) const;
    const ItemEntry& GetEntry() const { return entry; }

private:
    ItemEntry entry;
    std::array<int32_t, 5> holders{}; // 0: free
    Lives ofHero{ LivesFor::Hero, *this };
};
