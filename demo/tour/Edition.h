// The demo world as another edition of the game brings it: for another service area, whose folder, form of tables and
// code page differ. Its files lie in the player's folder, over the installed ones.
#pragma once

#include <cstdint>

namespace demo
{
    // Before the program starts, when the data folders are known.
    bool MakeEdition(int32_t serviceArea);
    int32_t CountForeignFiles(); // those of the usual edition that the program has looked for since then
}
