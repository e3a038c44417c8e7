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
