// Pictures of nations: the marks of their guilds, what a war shows, and the rows of an election.
#pragma once

#include "demo/interface/Art.h"

namespace demo
{
    inline constexpr Art kWarMarkArt{ u"DUI/Demo/WarMarks.tga", 38, 23, false };         // won, still open
    inline constexpr Art kElectionRowArt{ u"DUI/Demo/ElectionRow.tga", 363, 72, false }; // chosen, plain
}
