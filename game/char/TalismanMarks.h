// The talismans that the squad wears stay where they lie, and are marked there.
#pragma once

#include "game/char/cltSolTalismanSlots.h"

inline void MarkWornTalismans(const cltSolTalismanSlots& worn) // when the things themselves have come anew
{
    for (int32_t place = 0; place < cltSolTalismanSlots::kMembers; place++)
        for (int32_t column = 0; column < cltSolTalismanSlots::kSlots; column++)
            if (const int16_t entry = worn.GetEntry(place, column); entry >= 0)
                worn.AddEntry(entry);
}
