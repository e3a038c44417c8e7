// The item that hangs on the cursor or is offered in dialogs, and who holds it. The bag shows such slots as taken.
#pragma once

#include "core/Lifetime.h"
#include "game/item/PickedItem.h"

#include <array>
#include <cstdint>

class HeldItemEntry
{
public:
    bool IsAt(int32_t slot) const { return thing && thing.GetSlot() == slot; } // of the hero's bag
    void Hold(const PickedItem& newThing, int32_t holder);
    void Release(int32_t holder);
    bool HasHolder(int32_t code) const;

private:
    PickedItem thing;
    std::array<int32_t, 5> holders{}; // 0: free
    Lives ofHero{ LivesFor::Hero, *this };
};
