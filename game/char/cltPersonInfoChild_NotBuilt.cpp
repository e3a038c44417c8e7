#include "game/char/cltPersonInfoChild.h"

#include "core/NotBuilt.h"

// Ignores the bytes it is given and returns what NOT_BUILT yields for its label.
bool cltPersonInfoChild::ApplyPart1(std::span<const std::byte>) { return NOT_BUILT("apply part1"); }
