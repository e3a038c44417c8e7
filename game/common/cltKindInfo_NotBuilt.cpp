/*
 * Passes the changes to a kind and to its craft list to NOT_BUILT, without reading their
 * arguments.
 */
#include "core/NotBuilt.h"
#include "game/common/cltKindInfo.h"

bool KindCraftList::Add(int32_t, int32_t) { return NOT_BUILT("kinds"); }

void cltKindInfo::TakeSkinBase(const cltKindInfo&) { NOT_BUILT("kinds"); }

void cltKindInfo::SetModelName(const char*) { NOT_BUILT("kinds"); }

void cltKindInfo::Reset() { NOT_BUILT("kinds"); }

void cltKindInfo::AddAnimation(const AniEntry&) { NOT_BUILT("kinds"); }
