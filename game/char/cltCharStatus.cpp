#include "game/char/cltCharStatus.h"

uint64_t cltCharStatus::SetFlags(uint64_t mask)
{
    const uint64_t taken = flags & mask;
    if (!taken)
        flags |= mask;
    return taken;
}

void cltCharStatus::Copy(const cltCharStatus& other)
{
    const uint8_t mark = marks35[1];
    *this = other;
    marks35[1] = mark;
}
