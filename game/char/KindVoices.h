// What a kind is heard doing: the events of cltKindInfo::GetSoundEvent.
#pragma once

#include <cstdint>

namespace kindvoice
{
    enum Event : int32_t
    {
        kGreets,
        kDies,
        kIsSelected,
        kTakesTreasure,
        kIsHit,
    };
}
