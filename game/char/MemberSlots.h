// Whose a mercenary of the squad is.
#pragma once

#include "game/char/cltSolInfo.h"

inline bool IsRented(const cltSolInfo& member) { return member.IsSlot(1) || member.IsSlot(2); } // for a time
inline bool IsLent(const cltSolInfo& member) { return member.IsSlot(3) || member.IsSlot(4); }   // he stays another's
