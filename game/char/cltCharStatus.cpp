/*
 * Guards two rules of the status words: SetFlags sets its whole mask or nothing, and marks35[1]
 * survives a Copy.
 */
#include "game/char/cltCharStatus.h"

CharFlag cltCharStatus::SetFlags(CharFlag mask)
{
    const CharFlag taken = flags & mask;
    if (taken == CharFlag{})
        flags |= mask;
    return taken;
}

void cltCharStatus::Copy(const cltCharStatus& other)
{
    const uint8_t mark = marks35[1];
    *this = other;
    marks35[1] = mark;
}
