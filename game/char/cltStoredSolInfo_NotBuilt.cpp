/*
 * Both bodies only pass their phrase to NOT_BUILT.
 */
#include "game/char/cltStoredSolInfo.h"

#include "core/NotBuilt.h"

bool cltStoredSolInfo::ReadWire(std::span<const std::byte>) { return NOT_BUILT("read wire"); }
void cltStoredSolInfo::ResetStored() { NOT_BUILT("reset stored"); }
