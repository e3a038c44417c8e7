// More of cltCharStatus' flags and states, for who asks whether somebody is free for a match or a challenge.
#pragma once

#include "game/char/cltCharStatus.h"

namespace entered
{
    // He has entered for a match or a league; for these the server has no names.
    inline constexpr CharFlag First = CharFlag(0x8), Second = CharFlag(0x4000), Third = CharFlag(0x10000),
                              Fourth = CharFlag(0x20000);

    inline constexpr CharFlag GroupMatch = First | cltCharStatus::ThirdLeague | Second | cltCharStatus::TimeMatch;
    inline constexpr CharFlag Elsewhere = Third | cltCharStatus::TimeMatch;
}

namespace charstate
{
    inline constexpr uint32_t BattleIsOpen = 0x20; // others may join it
    inline constexpr uint32_t GaugeBlocked = 0x20; // on a battlefield, where nobody joins
    inline constexpr uint32_t Weakened = 0x100;    // sees the world in grey, and strikes and challenges nobody
    inline constexpr uint32_t Untouchable = 0x2000;
    inline constexpr uint32_t Blessed = 0x4000, PartyBlessed = 0x8000, ChiefBlessed = 0x10000;
}
