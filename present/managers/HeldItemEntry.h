// The item that hangs on the cursor or is offered in dialogs, and who holds it. The bag shows such slots as taken.
#pragma once

#include "core/Lifetime.h"
#include "game/item/ItemEntry.h"

#include <array>
#include <cstdint>
#include <deque>

class HeldItemEntry
{
public:
    bool Matches(uint8_t owner, int16_t unique, int16_t slot) const;
    void Hold(const ItemEntry& newEntry, int32_t holder);
    void Release(int32_t holder, int16_t slot = 0); // 0: the entry's own
    bool HasHolder(int32_t code) const;
    const ItemEntry& GetEntry() const { return entry; }

    // Slots that were held or let go since the bag last looked.
    bool TakeHeldSlot(int16_t& slot);
    bool TakeReleasedSlot(int16_t& slot);

private:
    ItemEntry entry;
    std::array<int32_t, 5> holders{}; // 0: free
    std::deque<int16_t> heldSlots, releasedSlots;
    Lives ofHero{ LivesFor::Hero, *this };
};
